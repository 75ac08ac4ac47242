import { useUIStore } from "./useUIStore";

test("paging through the days stops at today, but any day can be set", () => {
  jest.useFakeTimers({ now: new Date("2026-03-28T22:00:00") });
  const { setCurrentDate, prevDay, nextDay } = useUIStore.getState();
  const shown = () => useUIStore.getState().currentDate;
  setCurrentDate("2026-03-28");
  nextDay();
  expect(shown()).toBe("2026-03-28");
  prevDay();
  prevDay();
  nextDay();
  expect(shown()).toBe("2026-03-27");
  setCurrentDate("2026-04-05");
  expect(shown()).toBe("2026-04-05");
});
