import { act, render, screen } from "@testing-library/react-native";
import { View } from "react-native";
import * as keyboard from "react-native-keyboard-controller";
import { getAnimatedStyle, makeMutable } from "react-native-reanimated";
import { showToast, ToastHost, useToastStore } from "./ToastHost";

beforeEach(() => jest.useFakeTimers());

const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));

test("a toast stays for its own time, whatever it replaced", () => {
  render(<ToastHost />);
  act(() => showToast("First"));
  const first = useToastStore.getState().current?.id ?? 0;
  wait(1000);
  act(() => showToast("Second"));
  expect(screen.queryByText("First")).toBeNull();
  act(() => useToastStore.getState().hide(first));
  wait(2499);
  expect(screen.getByText("Second")).toBeTruthy();
  wait(1);
  expect(screen.queryByText("Second")).toBeNull();
});

test("the host that was mounted last draws it, until it goes", () => {
  const hosts = (isSheetOpen: boolean) => (
    <View>
      <ToastHost />
      {isSheetOpen && <ToastHost />}
    </View>
  );
  render(hosts(false));
  act(() => showToast("Saved"));
  const drawnByRoot = screen.getByText("Saved");
  screen.rerender(hosts(true));
  expect(screen.getByText("Saved")).not.toBe(drawnByRoot);
  screen.rerender(hosts(false));
  expect(screen.getByText("Saved")).toBeTruthy();
});

test("it stands above an open keyboard", () => {
  jest
    .spyOn(keyboard, "useReanimatedKeyboardAnimation")
    .mockReturnValue({ height: makeMutable(-300), progress: makeMutable(1) });
  render(<ToastHost />);
  expect(getAnimatedStyle(screen.root).bottom).toBeGreaterThan(300);
});
