import { insertDeficitPhaseRow } from "@/db/rows/insertRows";
import { changeKcal, getPhases, seedDeficitPhaseIfMissing } from "@/db/tables/deficitPhases";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { afterEventSteps, afterRecoverySteps } from "@/diet/modes/nextSteps";
import { resolveMode } from "@/diet/modes/resolveMode";
import { defaultProfile } from "@/records/defaultProfile";
import type { Profile } from "@/records/profile";
import { calcCutStatus, currentCutId } from "./calcCutStatus";
import { calcWeeklyLossPct, exceedsSafeLossRate } from "./calcWeeklyLossPct";
import { type CutNudgeKind, cutNudgeDue } from "./cutNudgeDue";
import { type DeficitPhase, deficitForDate } from "./deficitForDate";

function deficit(start_date: string, end_date: string | null = null, kcal = 300): DeficitPhase {
  const id = `deficit-${start_date}`;
  return { id, cut_id: "cut", kind: "deficit", reason: null, start_date, end_date, kcal };
}

function pause(
  reason: DeficitPhase["reason"],
  start_date: string,
  end_date: string | null = null,
): DeficitPhase {
  const id = `pause-${start_date}`;
  return { id, cut_id: "cut", kind: "maintenance", reason, start_date, end_date, kcal: null };
}

const withBreak = [
  deficit("2024-01-01", "2024-01-29"),
  pause("diet_break", "2024-01-29", "2024-02-05"),
  deficit("2024-02-05"),
];

const illness: Partial<Profile> = {
  recovery_mode_active: true,
  recovery_start_date: "2024-01-30",
  recovery_end_date: "2024-02-02",
  recovery_reason: "illness",
};
const ill: Profile = { ...defaultProfile, ...illness };

test("where the days of a cut stand", () => {
  const status = (date: string, phases = withBreak) => calcCutStatus(phases, defaultProfile, date);
  expect(status("2023-12-31")).toEqual({
    phase: "off",
    reason: null,
    deficitDays: 0,
    deficitWeek: 0,
    plannedWeeks: 12,
    currentRunDays: 0,
    breakDay: 0,
    breakOver: false,
    suggestBreak: false,
    suggestEnd: false,
  });
  expect(status("2024-01-01")).toMatchObject({ phase: "cut", deficitDays: 0, deficitWeek: 1 });
  expect(status("2024-01-28")).toMatchObject({ deficitWeek: 4, suggestBreak: false });
  expect(status("2024-02-01")).toMatchObject({
    phase: "maintenance",
    reason: "diet_break",
    deficitDays: 28,
    breakDay: 4,
    breakOver: false,
    currentRunDays: 0,
  });
  expect(status("2024-02-12")).toMatchObject({
    deficitDays: 35,
    deficitWeek: 6,
    currentRunDays: 7,
  });
  // Four weeks after the break the next one is due; after 84 days of deficit it is the end.
  expect(status("2024-03-04")).toMatchObject({ suggestBreak: true, suggestEnd: false });
  expect(status("2024-04-01")).toMatchObject({ suggestBreak: false, suggestEnd: true });

  const overdue = [pause("diet_break", "2024-01-29")];
  expect(status("2024-02-04", overdue).breakOver).toBe(false);
  expect(status("2024-02-05", overdue).breakOver).toBe(true);

  // A changed deficit counts anew towards the next break, but not towards the end.
  const changed = [deficit("2024-01-01", "2024-01-22"), deficit("2024-01-22", null, 150)];
  expect(status("2024-01-30", changed)).toMatchObject({
    deficitDays: 29,
    currentRunDays: 8,
    suggestBreak: false,
  });

  // Two devices changed the deficit, each without the other.
  const overlapping = [...changed, deficit("2024-01-15", "2024-01-25", 200)];
  expect(status("2024-01-30", overlapping).deficitDays).toBe(29);
});

test("a phase ends before its end date", () => {
  const dates = ["2023-12-31", "2024-01-28", "2024-01-29", "2024-02-05"];
  expect(dates.map((date) => deficitForDate(withBreak, date))).toEqual([0, 300, 0, 300]);
});

test("of two phases on a day the later one counts", () => {
  const phases = [deficit("2024-01-01"), pause("diet_break", "2024-01-08")];
  expect(deficitForDate(phases, "2024-01-08")).toBe(0);
  expect(calcCutStatus(phases, defaultProfile, "2024-01-08").phase).toBe("maintenance");
});

test.each<[string, string | null, Partial<Profile>, CutNudgeKind[]]>([
  ["break", "2024-01-29", {}, []],
  ["end", "2024-03-25", {}, ["break"]],
  ["end", "2024-03-25", { cut_breaks_enabled: false }, []],
  ["none", null, {}, ["break", "end"]],
  ["end", "2024-01-29", { cut_planned_weeks: 4 }, []],
  // What is overdue is due at once.
  ["end", "2024-01-10", { cut_planned_weeks: 1 }, []],
  ["break", "2024-01-10", { cut_break_every_weeks: 1 }, []],
  ["none", null, { ...illness, recovery_start_date: "2024-01-29" }, []],
])("the next reminder of a cut: %s %s", (kind, date, profile, dismissed) => {
  const nudge = cutNudgeDue(
    [deficit("2024-01-01")],
    { ...defaultProfile, ...profile },
    "2024-01-10",
    dismissed,
  );
  expect(nudge).toEqual(date && { kind, date });
});

test("the cut that runs comes before the one that started last", () => {
  const ended = { ...deficit("2024-02-01", "2024-03-01"), cut_id: "ended" };
  expect(currentCutId([ended, deficit("2024-01-01")])).toBe("cut");
  expect(currentCutId([deficit("2024-01-01", "2024-01-20"), ended])).toBe("ended");
  expect(currentCutId([])).toBeNull();
});

test.each(["synced", "seeded-earlier"])(
  "the cut %s, which a sync brings, goes on beside one that the phone started by itself",
  async (id) => {
    const db = await openAppDatabase();
    await db.exec("INSERT INTO profile (deficit_kcal) VALUES (500)");
    await seedDeficitPhaseIfMissing(db, "2024-01-08");
    await insertDeficitPhaseRow(db, { ...deficit("2024-01-01"), id, cut_id: id });

    const shown = async () => {
      const phases = await getPhases(db);
      return [currentCutId(phases), deficitForDate(phases, "2024-01-08"), phases.length];
    };
    expect(await shown()).toEqual([id, 300, 2]);
    await changeKcal(db, 300, "2024-01-09");
    expect(await shown()).toEqual([id, 300, 1]);
  },
);

test("the weekly loss compares two weeks with three weighings each", () => {
  const weighings = [
    ["2024-01-01", 200],
    ["2024-01-02", 81],
    ["2024-01-05", 80],
    ["2024-01-08", 79],
    ["2024-01-09", 80],
    ["2024-01-12", 79],
    ["2024-01-15", 78],
  ].map(([date, weight_kg]) => ({ date: String(date), weight_kg: Number(weight_kg) }));
  const lossPct = calcWeeklyLossPct(weighings, "2024-01-15");
  expect(lossPct).toBeCloseTo(1.25);
  expect(exceedsSafeLossRate(lossPct)).toBe(true);
  expect(calcWeeklyLossPct(weighings.slice(0, -1), "2024-01-15")).toBeNull();
});

test("the mode of a day", () => {
  const modeOf = (date: string, archiveCutoff?: string) =>
    resolveMode({ profile: ill, phases: withBreak, date, archiveCutoff }).mode;
  expect(["2023-12-31", "2024-01-28", "2024-01-29", "2024-01-30"].map((d) => modeOf(d))).toEqual([
    "normal",
    "cut",
    "diet_break",
    "illness",
  ]);
  expect(modeOf("2024-01-30", "2024-01-31")).toBe("archived");
  expect(modeOf("2024-01-30", "2024-01-30")).toBe("illness");

  // A pause that the profile no longer asks for is no mode of its own.
  const paused = { phases: [pause("illness", "2024-01-29")], date: "2024-01-30" };
  expect(resolveMode({ ...paused, profile: defaultProfile }).mode).toBe("normal");
});

test("what follows an event or a recovery", () => {
  const paused = { phase: "maintenance" } as const;
  const afterUltra: Profile = {
    ...defaultProfile,
    pre_event_active: true,
    pre_event_date: "2024-01-29",
    pre_event_tier: "ultra",
  };
  expect(afterEventSteps(afterUltra, paused, "2024-01-25")).toEqual([
    { mode: "recovery", until: "2024-02-08" },
    { mode: "cut" },
  ]);
  expect(afterEventSteps({ ...afterUltra, ...illness }, { phase: "off" }, "2024-01-25")).toEqual([
    { mode: "illness", until: "2024-02-02" },
  ]);

  const recovering: Profile = { ...ill, recovery_reason: "workout" };
  expect(afterRecoverySteps(recovering, paused)).toEqual([{ mode: "cut", from: "2024-02-03" }]);
  expect(afterRecoverySteps(ill, paused)).toEqual([{ mode: "cut", from: null }]);
  expect(afterRecoverySteps(recovering, { phase: "cut" })).toEqual([]);
});
