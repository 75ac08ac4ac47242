import type { DailyTargetRow, EntryRow } from "@/db/rows.types";
import { roundWhole } from "@/values/numbers";
import { type CarryOverDay, calcCarryOverKcal } from "./calcCarryOverKcal";
import { calcDailyTargets, type DailyTargets, type DayTargetOptions } from "./calcDailyTargets";
import { dayTargetOpts } from "./calcDayStat";
import { type DeficitPhase, deficitForDate } from "./deficitForDate";
import type { EventRecord } from "./eventRecord";
import { type PlannedOverlay, plannedOverlay } from "./plannedSessions";
import type { Profile } from "./profile";
import { resolveModeReason } from "./windowModes";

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
  /** Whether the last days change today's target. */
  carryOver: boolean;
  /** The last days, as `carryOverDays` gives them. */
  recentDays: readonly CarryOverDay[];
}

export interface EffectiveTarget {
  /** In whole kcal; null when the profile lacks what it is made of. */
  effectiveTargetKcal: number | null;
  targets: DailyTargets;
  /** What went into the targets before the carry-over. */
  options: DayTargetOptions;
  /** Burned by activities and counted sessions, in whole kcal and grams. */
  extraKcal: number;
  extraCarbsG: number;
  planned: PlannedOverlay;
  carryOverKcal: number;
}

/** The targets that hold for one day, with all that changes them. */
export function calcEffectiveTarget(inputs: EffectiveTargetInputs): EffectiveTarget {
  const { date, today, profile, phases, override } = inputs;
  const planned = plannedOverlay(inputs.sessions, date, today, inputs.countPlannedKcal);
  const activities = inputs.entries.filter(({ entry_type }) => entry_type === "activity");
  const extraKcal = roundWhole(activities.reduce((sum, { kcal }) => sum + kcal, planned.kcal));
  const extraCarbsG = roundWhole(
    activities.reduce((sum, { carbs_g }) => sum + carbs_g, planned.carbsG),
  );

  const deficitKcal = deficitForDate(phases, date);
  const options: DayTargetOptions = {
    ...dayTargetOpts(date, profile, extraKcal, override?.kcal_target, phases, override),
    extraCarbsG,
  };
  const baseTargets = calcDailyTargets(profile, options);

  const hasCarryOver = inputs.carryOver && date === today && baseTargets.kcalTarget !== null;
  const carryOverKcal = hasCarryOver
    ? calcCarryOverKcal({
        days: inputs.recentDays,
        targetKcal: baseTargets.kcalTarget ?? 0,
        deficitKcal,
        rmr: baseTargets.rmr ?? 0,
        // A planned session makes a training day whether or not its energy counts yet.
        isTrainingDay: extraKcal > 0 || planned.sessions.length > 0,
        skip: options.kcalOverride !== null || resolveModeReason(profile, date) !== null,
      })
    : 0;
  const targets =
    carryOverKcal === 0
      ? baseTargets
      : calcDailyTargets(profile, { ...options, deficitKcal: deficitKcal - carryOverKcal });

  return {
    effectiveTargetKcal: targets.kcalTarget === null ? null : roundWhole(targets.kcalTarget),
    targets,
    options,
    extraKcal,
    extraCarbsG,
    planned,
    carryOverKcal,
  };
}
