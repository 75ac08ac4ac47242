import { act } from "@testing-library/react-native";
import { router, Stack } from "expo-router";
import { renderRouter } from "expo-router/testing-library";
import { useSettledFocus } from "./useSettledFocus";

let isSettled: boolean;

function Screen() {
  isSettled = useSettledFocus();
  return null;
}

test("focus counts once it has lasted, and ends at once", () => {
  renderRouter({ _layout: () => <Stack />, index: Screen, other: () => null });
  const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));
  wait(200);
  act(() => router.push("/other"));
  wait(1000);
  expect(isSettled).toBe(false);
  act(() => router.back());
  wait(350);
  expect(isSettled).toBe(true);
  act(() => router.push("/other"));
  expect(isSettled).toBe(false);
});
