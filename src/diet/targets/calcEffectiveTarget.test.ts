import type { DeficitPhase } from "@/diet/cut/deficitForDate";
import { defaultProfile } from "@/records/defaultProfile";
import type { EventRecord } from "@/records/eventRecord";
import type { Profile } from "@/records/profile";
import type { EntryRow } from "@/records/rows.types";
import { calcEffectiveTarget, type EffectiveTargetInputs } from "./calcEffectiveTarget";

// Burns 2720 kcal a day at a resting rate of 1755 and is on a cut of 300 kcal.
const jan: Profile = {
  ...defaultProfile,
  weight_kg: 80,
  height_cm: 180,
  age: 35,
  sex: "male",
  activity_level: "moderate",
  deficit_kcal: 300,
};

function phase(changes: Partial<DeficitPhase> = {}): DeficitPhase {
  return {
    id: "phase",
    cut_id: "cut",
    kind: "deficit",
    reason: null,
    start_date: "2026-05-01",
    end_date: null,
    kcal: 300,
    ...changes,
  };
}

function dayOf(changes: Partial<EffectiveTargetInputs>, carryOverKcal?: number) {
  const date = changes.date ?? "2026-06-06";
  const inputs: EffectiveTargetInputs = {
    date,
    today: date,
    profile: jan,
    phases: [phase()],
    override: null,
    entries: [],
    sessions: [],
    countPlannedKcal: false,
    ...changes,
  };
  return calcEffectiveTarget(inputs, carryOverKcal);
}

/** The target and its protein, fat, carbohydrate and fibre. */
function figuresOf(changes: Partial<EffectiveTargetInputs>) {
  const { effectiveTargetKcal, macroTargets } = dayOf(changes);
  const { protein, fat, carbs, fiber } = macroTargets;
  return [effectiveTargetKcal, protein, fat, carbs, fiber];
}

function activity(
  kcal: number,
  carbs_g: number,
): Pick<EntryRow, "entry_type" | "kcal" | "carbs_g"> {
  return { entry_type: "activity", kcal, carbs_g };
}

const session = {
  date: "2026-06-06",
  event_json: JSON.stringify({ description: "Intervals\n\nEST_KCAL: 500\nEST_CARB_PCT: 80" }),
} as EventRecord;

test("the days around an ultra race in a cut", () => {
  const profile: Profile = {
    ...jan,
    pre_event_active: true,
    pre_event_date: "2026-06-14",
    pre_event_tier: "ultra",
    recovery_mode_active: true,
    recovery_start_date: "2026-06-15",
    recovery_end_date: "2026-06-24",
    recovery_reason: "workout",
  };
  const phases = [
    phase({ end_date: "2026-06-07" }),
    phase({ kind: "maintenance", kcal: null, start_date: "2026-06-07", end_date: "2026-06-25" }),
    phase({ start_date: "2026-06-25" }),
  ];
  const week = Object.fromEntries(
    [6, 7, 8, 9, 11, 12, 13, 14, 15, 24, 25].map((day) => {
      const date = `2026-06-${String(day).padStart(2, "0")}`;
      const entries = day === 14 ? [activity(3000, 750)] : [];
      return [day, figuresOf({ date, profile, phases, entries })];
    }),
  );
  const loaded = [4288, 128, 64, 800, 15];
  const recovering = [2720, 144, 73, 372, 38];
  expect(week).toEqual({
    6: [2420, 128, 80, 297, 38],
    7: [2720, 128, 80, 372, 38],
    8: [2720, 128, 80, 372, 38],
    9: [3328, 128, 64, 560, 38],
    11: [3328, 128, 64, 560, 38],
    12: loaded,
    13: loaded,
    14: [7288, 128, 64, 1550, 15],
    15: recovering,
    24: recovering,
    25: [2420, 128, 80, 297, 38],
  });

  // Who is ill does not load for a race.
  const ill: Profile = {
    ...profile,
    recovery_start_date: "2026-06-12",
    recovery_end_date: null,
    recovery_reason: "illness",
  };
  expect(figuresOf({ date: "2026-06-12", profile: ill, phases })).toEqual(recovering);
});

test("the days around a short race pause the cut and cap the fibre", () => {
  const profile: Profile = {
    ...jan,
    pre_event_active: true,
    pre_event_date: "2026-06-14",
    pre_event_tier: "short",
  };
  const phases = [
    phase({ end_date: "2026-06-13" }),
    phase({ kind: "maintenance", kcal: null, start_date: "2026-06-13", end_date: "2026-06-15" }),
    phase({ start_date: "2026-06-15" }),
  ];
  const figures = (date: string, entries: EffectiveTargetInputs["entries"] = []) =>
    figuresOf({ date, profile, phases, entries });
  expect(figures("2026-06-12")).toEqual([2420, 128, 80, 297, 38]);
  expect(figures("2026-06-13")).toEqual([2720, 128, 80, 372, 15]);
  expect(figures("2026-06-14", [activity(500, 125)])).toEqual([3220, 128, 80, 497, 15]);
  expect(figures("2026-06-15")).toEqual([2420, 128, 80, 297, 38]);
});

test("a training day", () => {
  // 240 of the 600 kcal are not carbohydrate and become fat.
  expect(figuresOf({ entries: [activity(400, 60), activity(200, 30)] })).toEqual([
    3023, 128, 107, 387, 38,
  ]);
  expect(dayOf({ sessions: [session], countPlannedKcal: true })).toMatchObject({
    effectiveTargetKcal: 2920,
    burnedKcal: 500,
    burnedCarbsG: 100,
  });
  // It is one before its energy counts.
  expect(dayOf({ sessions: [session] })).toMatchObject({ burnedKcal: 0, isTrainingDay: true });
});

test("what the last days add is taken off the deficit", () => {
  expect(dayOf({}, 200)).toMatchObject({ effectiveTargetKcal: 2620, deficitKcal: 300 });
  expect(dayOf({}, -100).effectiveTargetKcal).toBe(2320);
});

test("the day's own targets", () => {
  const override = { kcal_target: 2000, protein_g: 150, carbs_g: 0 };
  // The carbohydrate is estimated from the 2000 kcal.
  expect(figuresOf({ override })).toEqual([2000, 150, 70, 192, 38]);
});
