import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { Text } from "react-native";
import type { ReactTestInstance } from "react-test-renderer";
import { useConfirmStore } from "@/ui/overlays/confirm";
import { swipeRow } from "@/ui/testing/swipeRow";
import { RowCard } from "./RowCard";
import { type SwipeAction, SwipeableRow } from "./SwipeableRow";

const onPress = jest.fn();
const question = { title: "Delete entry", message: "Remove this entry?" };

function action(key: string, options: Partial<SwipeAction> = {}): SwipeAction {
  const icon = <Text>{key}</Text>;
  const run = () => onPress(key);
  return {
    key,
    icon,
    backgroundColor: "#000000",
    accessibilityLabel: key,
    onPress: run,
    ...options,
  };
}

const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));

beforeEach(() => {
  onPress.mockClear();
  jest.useFakeTimers({ doNotFake: ["queueMicrotask"] });
});

test.each([
  ["a side's only action runs as it opens", 45, 0, ["delete"]],
  ["a short drag opens nothing", 43, 0, []],
  ["a quick one does", 20, 500, ["delete"]],
  ["several actions wait for a press", -90, 0, []],
])("%s: %d px at %d px/s", async (_, distance, speed, expected) => {
  render(
    <SwipeableRow leftActions={[action("delete")]} rightActions={[action("edit"), action("add")]}>
      <Text>Oatmeal</Text>
    </SwipeableRow>,
  );
  await swipeRow(distance, speed);
  expect(onPress.mock.calls.flat()).toEqual(expected);
  if (distance > 0) return;
  const add = screen.getByRole("button", { name: "add" });
  fireEvent.press(add);
  fireEvent.press(add);
  expect(onPress.mock.calls).toEqual([["add"]]);
});

test.each([true, false])(
  "an action that asks first runs only when confirmed: %s",
  async (isSure) => {
    render(
      <SwipeableRow leftActions={[action("delete", { confirm: question })]}>
        <Text>Oatmeal</Text>
      </SwipeableRow>,
    );
    await swipeRow(88);
    expect(onPress).not.toHaveBeenCalled();
    await act(async () => useConfirmStore.getState()._settle(isSure));
    expect(onPress).toHaveBeenCalledTimes(isSure ? 1 : 0);
  },
);

test("a peek runs no action, a swipe after it does", async () => {
  render(
    <SwipeableRow peek rightActions={[action("add")]}>
      <Text>Oatmeal</Text>
    </SwipeableRow>,
  );
  pass(3200);
  screen.getByRole("button", { name: "add" });
  pass(1600);
  expect(onPress).not.toHaveBeenCalled();
  await swipeRow(-88);
  expect(onPress).toHaveBeenCalledTimes(1);
});

test("a press on an open row closes it, and the row takes the next one once it has slid back", async () => {
  render(
    <SwipeableRow rightActions={[action("edit"), action("add")]}>
      <RowCard onPress={onPress} accessibilityLabel="Oatmeal" />
    </SwipeableRow>,
  );
  const pressRow = () => fireEvent.press(screen.getByRole("button", { name: "Oatmeal" }));
  const isOpen = () => screen.queryByRole("button", { name: "edit" }) !== null;
  await swipeRow(-132);
  pressRow();
  expect(isOpen()).toBe(true);
  const [slider] = screen.UNSAFE_getAllByProps({ pointerEvents: "box-only" });
  fireEvent(slider as ReactTestInstance, "responderRelease");
  pressRow();
  expect(onPress).not.toHaveBeenCalled();
  pass(500);
  expect(isOpen()).toBe(false);
  pressRow();
  expect(onPress).toHaveBeenCalledTimes(1);
});

test("a screen reader finds the same actions on the row", () => {
  render(
    <SwipeableRow leftActions={[action("delete")]} rightActions={[action("edit")]}>
      <RowCard onPress={() => {}} accessibilityLabel="Oatmeal" />
    </SwipeableRow>,
  );
  const row = screen.getByRole("button", { name: "Oatmeal" });
  const [, edit] = row.props.accessibilityActions;
  expect(edit.label).toBe("edit");
  fireEvent(row, "accessibilityAction", { nativeEvent: { actionName: edit.name } });
  expect(onPress.mock.calls).toEqual([["edit"]]);
});
