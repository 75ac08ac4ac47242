import { act, renderHook } from "@testing-library/react-native";
import { setAppState } from "@/platform/appState.memory";
import { useToday } from "./useToday";

test("today follows the clock past midnight and through the background", () => {
  jest.useFakeTimers({ now: new Date("2026-03-28T22:00:00") });
  const { result, unmount } = renderHook(useToday);
  act(() => jest.advanceTimersByTime(2 * 3_600_000));
  expect(result.current).toBe("2026-03-28");
  act(() => jest.advanceTimersByTime(1000));
  expect(result.current).toBe("2026-03-29");

  // The clocks go forward on this day; the timer of the next midnight must know.
  act(() => jest.advanceTimersByTime(23 * 3_600_000));
  expect(result.current).toBe("2026-03-30");

  // Asleep for two days, in which no timer fired.
  setAppState("background");
  jest.setSystemTime(new Date("2026-04-01T23:59:00"));
  act(() => setAppState("active"));
  expect(result.current).toBe("2026-04-01");
  act(() => jest.advanceTimersByTime(61_000));
  expect(result.current).toBe("2026-04-02");

  unmount();
  expect(jest.getTimerCount()).toBe(0);
});
