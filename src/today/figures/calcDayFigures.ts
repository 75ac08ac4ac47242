import { calcCutStatus } from "@/diet/cut/calcCutStatus";
import type { DeficitPhase } from "@/diet/cut/deficitForDate";
import { sumMacros } from "@/diet/day/sumMacros";
import {
  calcRaceModeLevel,
  RACE_HARD_THRESHOLD_DEFAULT,
  RACE_SOFT_THRESHOLD_DEFAULT,
} from "@/diet/modes/calcRaceModeLevel";
import { modeTargetOverrides } from "@/diet/modes/modeTargetOverrides";
import { resolveModeReason } from "@/diet/modes/windowModes";
import { withPastModes } from "@/diet/modes/withPastModes";
import type { EffectiveTargetDetails } from "@/diet/targets/calcEffectiveTarget";
import type { Profile } from "@/records/profile";
import { mapTotals, toTotals } from "@/records/totals";
import type { DayMacros } from "@/today/macros/CompactMacroBars";
import type { ScreenModeInput } from "@/today/screenMode/resolveScreenMode";
import { fmt1, roundAmount, roundWhole } from "@/values/numbers";
import type { ShownDay } from "./useShownDay";
import type { SimulationTotals } from "./useSimulationTotals";

interface DayFigureInputs {
  day: ShownDay;
  target: EffectiveTargetDetails;
  profile: Profile;
  phases: readonly DeficitPhase[];
  preview: SimulationTotals;
}

export type DayFigures = ReturnType<typeof calcDayFigures>;

/** What the Today screen says about a day, out of its log and its targets. */
export function calcDayFigures({ day, target, profile, phases, preview }: DayFigureInputs) {
  const { date, archive, entries } = day;
  const { effectiveTargetKcal, burnedKcal, deficitKcal, planned } = target;
  const foodEntries = entries.filter(({ entry_type }) => entry_type === "food");
  const activityEntries = entries.filter(({ entry_type }) => entry_type === "activity");
  const { kcal, ...eatenMacros } = archive
    ? mapTotals(archive, fmt1)
    : toTotals(sumMacros(foodEntries));
  const eatenKcal = roundAmount(kcal);
  const consumedKcal = roundAmount(kcal + preview.kcal);

  const raceLevel = raceLevelOf(profile, burnedKcal);
  const isHardRaceDay = raceLevel === "hard";
  const plannedDeficitKcal = profile.deficit_kcal ?? 0;
  const cutStatus = calcCutStatus(phases, profile, date);
  const profileThen = withPastModes(profile, date);
  const pauseReason =
    cutStatus.phase === "maintenance" ? cutStatus.reason : resolveModeReason(profileThen, date);
  const modeInput: ScreenModeInput = {
    ultra: isHardRaceDay,
    planned: planned.active,
    simulation: preview.previewGated,
    reason: isHardRaceDay ? null : pauseReason,
  };
  const macros: DayMacros = {
    before: eatenMacros,
    entry: preview,
    targets: target.macroTargets,
  };

  return {
    foodEntries,
    activityEntries,
    autoMealEntry: foodEntries.find(({ source }) => source === "auto_buffer") ?? null,
    effectiveTarget: effectiveTargetKcal,
    burnedKcal,
    consumedKcal,
    ...shares(eatenKcal, consumedKcal, effectiveTargetKcal),
    remaining: effectiveTargetKcal === null ? null : effectiveTargetKcal - consumedKcal,
    net: consumedKcal - burnedKcal,
    macros,
    raceLevel,
    isHardRaceDay,
    cutStatus,
    fuelStep: modeTargetOverrides(profileThen, date).step,
    modeInput,
    /** A deficit that counts on this day. */
    activeCut:
      cutStatus.phase === "cut" &&
      plannedDeficitKcal > 0 &&
      modeInput.reason === null &&
      !isHardRaceDay,
    deficitKcal,
    plannedDeficitKcal,
    carryOverKcal: target.carryOverKcal,
    previewActive: preview.previewGated,
    isNothingLogged:
      !archive && entries.length === 0 && planned.sessions.length === 0 && !preview.hasPreview,
  };
}

function raceLevelOf(profile: Profile, burnedKcal: number) {
  return calcRaceModeLevel(
    burnedKcal,
    profile.race_soft_threshold_kcal ?? RACE_SOFT_THRESHOLD_DEFAULT,
    profile.race_hard_threshold_kcal ?? RACE_HARD_THRESHOLD_DEFAULT,
  );
}

/** In percent of the target; without one whatever was eaten fills the bar. */
function shares(eatenKcal: number, consumedKcal: number, targetKcal: number | null) {
  const fullKcal = targetKcal || Math.max(eatenKcal, 1);
  const pctOf = (kcal: number) => Math.max(roundWhole((kcal / fullKcal) * 100), 0);
  const consumedPct = pctOf(eatenKcal);
  return { consumedPct, simPct: Math.max(pctOf(consumedKcal) - consumedPct, 0) };
}
