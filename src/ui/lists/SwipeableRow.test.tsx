import "@/ui/testing/nativeLibraries";
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { Text } from "react-native";
import Swipeable, { SwipeDirection } from "react-native-gesture-handler/ReanimatedSwipeable";
import { useConfirmStore } from "@/ui/overlays/confirm";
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

const swipe = (direction: SwipeDirection) =>
  act(() => screen.UNSAFE_getByType(Swipeable).props.onSwipeableWillOpen(direction));

beforeEach(() => {
  onPress.mockClear();
  jest.useFakeTimers();
});

test("a side's only action runs as it opens, several wait for a press", () => {
  render(
    <SwipeableRow leftActions={[action("delete")]} rightActions={[action("edit"), action("add")]}>
      <Text>Oatmeal</Text>
    </SwipeableRow>,
  );
  swipe(SwipeDirection.LEFT);
  expect(onPress).not.toHaveBeenCalled();
  fireEvent.press(screen.getByRole("button", { name: "add" }));
  swipe(SwipeDirection.RIGHT);
  expect(onPress.mock.calls).toEqual([["add"], ["delete"]]);
});

test.each([true, false])(
  "an action that asks first runs only when confirmed: %s",
  async (isSure) => {
    render(
      <SwipeableRow leftActions={[action("delete", { confirm: question })]}>
        <Text>Oatmeal</Text>
      </SwipeableRow>,
    );
    swipe(SwipeDirection.RIGHT);
    expect(onPress).not.toHaveBeenCalled();
    await act(async () => useConfirmStore.getState()._settle(isSure));
    expect(onPress).toHaveBeenCalledTimes(isSure ? 1 : 0);
  },
);

test("a peek runs no action, a swipe after it does", () => {
  render(
    <SwipeableRow peek rightActions={[action("add")]}>
      <Text>Oatmeal</Text>
    </SwipeableRow>,
  );
  act(() => jest.advanceTimersByTime(3200));
  swipe(SwipeDirection.LEFT);
  expect(onPress).not.toHaveBeenCalled();
  act(() => jest.advanceTimersByTime(1600));
  swipe(SwipeDirection.LEFT);
  expect(onPress).toHaveBeenCalledTimes(1);
});

test("an open row takes no presses until it has slid back", () => {
  render(
    <SwipeableRow rightActions={[action("edit"), action("add")]}>
      <RowCard onPress={onPress} accessibilityLabel="Oatmeal" />
    </SwipeableRow>,
  );
  const pressRow = () => fireEvent.press(screen.getByRole("button", { name: "Oatmeal" }));
  swipe(SwipeDirection.LEFT);
  pressRow();
  act(() => screen.UNSAFE_getByType(Swipeable).props.onSwipeableWillClose());
  pressRow();
  expect(onPress).not.toHaveBeenCalled();
  act(() => jest.advanceTimersByTime(500));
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
