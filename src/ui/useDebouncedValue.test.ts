import { act, renderHook } from "@testing-library/react-native";
import { useDebouncedValue } from "./useDebouncedValue";

test("the value follows once it has rested", () => {
  jest.useFakeTimers();
  const { result, rerender } = renderHook(useDebouncedValue<string>, { initialProps: "" });
  for (const text of ["o", "oa", "oat"]) {
    rerender(text);
    act(() => jest.advanceTimersByTime(100));
  }
  expect(result.current).toBe("");
  act(() => jest.advanceTimersByTime(150));
  expect(result.current).toBe("oat");
});
