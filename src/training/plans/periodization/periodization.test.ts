import { planWeeks, storedWeekEnd, weekEndOf, weekIndexOf, weekStartOf } from "./planWeeks";
import { breakFromProfile, returnFromBreakHint, toPromptBreak } from "./trainingBreak";
import { type PhaseFlags, weekPhase } from "./weekPhase";
import { volumeTarget, volumeTargetPercent } from "./weekVolume";

test("a plan's weeks end on Sundays, whenever it starts", () => {
  const wednesday = "2026-01-07";
  expect(
    [1, 2, 12].map((week) => [weekStartOf(wednesday, week), weekEndOf(wednesday, week)]),
  ).toEqual([
    ["2026-01-07", "2026-01-11"],
    ["2026-01-12", "2026-01-18"],
    ["2026-03-23", "2026-03-29"],
  ]);
  expect(weekEndOf("2026-01-11", 1)).toBe("2026-01-11");
  expect(storedWeekEnd({ week_start: wednesday })).toBe("2026-01-11");

  const dates = ["2025-12-31", "2026-01-05", "2026-01-11", "2026-01-12"];
  expect(dates.map((date) => weekIndexOf(wednesday, date))).toEqual([1, 1, 1, 2]);
  expect(planWeeks(wednesday, "2026-03-29")).toBe(12);
  expect(planWeeks(wednesday, null)).toBeNull();
});

/** Each week as its phase's letter with its block and its place there. */
function phases(count: number, totalWeeks: number | null, flags: Partial<PhaseFlags> = {}): string {
  const weeks = Array.from({ length: count }, (_, index) =>
    weekPhase(index + 1, totalWeeks, { beginner: false, longEvent: false, ...flags }),
  );
  return weeks
    .map(({ phase, block, weekInBlock }) => `${phase[0]}${block}.${weekInBlock}`)
    .join(" ");
}

test.each<[string, number, number | null, Partial<PhaseFlags>, string]>([
  ["without an end", 6, null, {}, "b1.1 b1.2 b1.3 e1.4 b2.1 b2.2"],
  [
    "to a race and on",
    13,
    12,
    {},
    "b1.1 b1.2 b1.3 e1.4 b2.1 b2.2 b2.3 e2.4 b3.1 b3.2 t3.1 t3.2 b4.1",
  ],
  ["of one week", 1, 1, {}, "t1.1"],
  ["of four weeks", 4, 4, {}, "b1.1 b1.2 b1.3 t1.1"],
  ["for a beginner", 9, 9, { beginner: true }, "b1.1 b1.2 e1.3 b2.1 b2.2 e2.3 b3.1 t3.1 t3.2"],
  [
    "to an ultra and on",
    11,
    7,
    { longEvent: true },
    "b1.1 b1.2 b1.3 e1.4 t2.1 t2.2 t2.3 r2.1 r2.2 b3.1 b3.2",
  ],
])("the phases of a plan %s", (_, count, totalWeeks, flags, expected) => {
  expect(phases(count, totalWeeks, flags)).toBe(expected);
});

test("building weeks grow by a tenth at most", () => {
  expect(volumeTarget("build", 10, null, 2)).toBe(8.5);
  expect(volumeTarget("build", 7, null)).toBe(6);
  expect(volumeTarget("build", 10, 8.5, 2)).toBe(9.4);
  expect(volumeTarget("build", 10, 9.4, 3)).toBe(10);
  expect([1, 2].map((week) => volumeTarget("taper", 10, 10, week))).toEqual([7, 5]);
  expect([1, 2, 3, 4].map((week) => volumeTargetPercent("build", week))).toEqual([
    85, 94, 100, 100,
  ]);
  expect([1, 2].map((week) => volumeTargetPercent("taper", week))).toEqual([70, 50]);
});

describe("a break in training", () => {
  const today = "2026-03-20";
  const breakOf = (start: string, end: string | null, isOn: boolean) =>
    breakFromProfile(
      {
        recovery_reason: "illness",
        recovery_start_date: start,
        recovery_end_date: end,
        recovery_mode_active: isOn,
      },
      today,
    );

  test.each([
    ["going on for 3 days", "2026-03-18", null, true, 3],
    ["going on for 2 days", "2026-03-19", null, true, null],
    ["that ended 14 days ago", "2026-03-01", "2026-03-06", false, 6],
    ["that ended 15 days ago", "2026-03-01", "2026-03-05", false, null],
    ["that the mode outlived", "2026-03-10", "2026-03-15", true, 6],
    ["that was cut short", "2026-03-18", "2026-03-22", false, 5],
    ["that has not begun", "2026-03-21", "2026-03-25", true, null],
  ])("%s", (_, start, end, isOn, days) => {
    const hint = returnFromBreakHint(breakOf(start, end, isOn), [], today);
    expect(hint && toPromptBreak(hint, today).days).toBe(days);
  });

  test("is over once a week was generated after it", () => {
    const ended = breakOf("2026-03-10", "2026-03-15", false);
    const hintAfter = (generated_at: string | null) =>
      returnFromBreakHint(ended, [{ generated_at }, { generated_at: null }], today);
    // 23:30 on the 14th in UTC is past midnight in Warsaw.
    expect(hintAfter("2026-03-14T23:30:00.000Z")).toBeNull();
    expect(hintAfter("2026-03-14T12:00:00.000Z")).toEqual(ended);
    expect(hintAfter("?")).toEqual(ended);
  });
});
