import { type DeficitPhase, deficitForDate } from "@/diet/cut/deficitForDate";
import type { EventRecord } from "@/records/eventRecord";
import { type PlannedOverlay, plannedOverlay } from "@/records/plannedSessions";
import type { Profile } from "@/records/profile";
import type { DailyTargetRow, EntryRow } from "@/records/rows.types";
import type { MacroGrams } from "@/records/totals";
import { roundAmount, wholeOrNull } from "@/values/numbers";
import { calcDailyTargets, type DailyTargets, type DayTargetOptions } from "./calcDailyTargets";
import { dayTargetOpts } from "./calcDayStat";

export interface EffectiveTargetInputs {
  date: string;
  today: string;
  profile: Profile;
  phases: readonly DeficitPhase[];
  /** The date's own targets. */
  override: Pick<DailyTargetRow, "kcal_target" | "protein_g" | "carbs_g"> | null;
  /** All entries of the date; only activities count here. */
  entries: readonly Pick<EntryRow, "entry_type" | "kcal" | "carbs_g">[];
  sessions: readonly EventRecord[];
  /** Whether the energy of today's open sessions counts as burned already. */
  countPlannedKcal: boolean;
}

export interface EffectiveTarget {
  /** In whole kcal; null when the profile lacks what it is made of. */
  effectiveTargetKcal: number | null;
  /** By activities and counted sessions, in whole kcal. */
  burnedKcal: number;
  macroTargets: { [Macro in keyof MacroGrams]: number | null };
}

export interface EffectiveTargetDetails extends EffectiveTarget {
  targets: DailyTargets;
  /** What the targets were made with, before the carry-over. */
  options: DayTargetOptions;
  deficitKcal: number;
  carryOverKcal: number;
  /** The carbohydrate among what was burned, in whole grams. */
  burnedCarbsG: number;
  planned: PlannedOverlay;
  /** A session makes one, be it done or not and its energy known or not. */
  isTrainingDay: boolean;
}

/** The targets that hold for one day, with all that changes them. */
export function calcEffectiveTarget(
  inputs: EffectiveTargetInputs,
  /** What the last days add to the target. */
  carryOverKcal = 0,
): EffectiveTargetDetails {
  const { date, today, profile, phases, override } = inputs;
  const planned = plannedOverlay(inputs.sessions, date, today, inputs.countPlannedKcal);
  const activities = inputs.entries.filter(({ entry_type }) => entry_type === "activity");
  const burnedKcal = roundAmount(activities.reduce((sum, { kcal }) => sum + kcal, planned.kcal));
  const burnedCarbsG = roundAmount(
    activities.reduce((sum, { carbs_g }) => sum + carbs_g, planned.carbsG),
  );

  const options: DayTargetOptions = {
    ...dayTargetOpts(date, profile, burnedKcal, override?.kcal_target, phases, override),
    extraCarbsG: burnedCarbsG,
  };
  const deficitKcal = deficitForDate(phases, date);
  const targets = calcDailyTargets(profile, {
    ...options,
    deficitKcal: deficitKcal - carryOverKcal,
  });

  return {
    effectiveTargetKcal: wholeOrNull(targets.kcalTarget),
    burnedKcal,
    macroTargets: {
      fat: targets.fat_g,
      carbs: targets.carbs_g,
      protein: targets.protein_g,
      fiber: targets.fiber_g,
    },
    targets,
    options,
    deficitKcal,
    carryOverKcal,
    burnedCarbsG,
    planned,
    isTrainingDay: burnedKcal > 0 || inputs.sessions.length > 0,
  };
}
