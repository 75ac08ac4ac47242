import { useMemo } from "react";
import { sumMacros } from "@/diet/day/sumMacros";
import { type DayData, useDayData } from "@/diet/day/useDayData";
import { useProfile } from "@/diet/profile/useProfile";
import { type MacroGrams, toTotals } from "@/records/totals";
import type { EffectiveTarget } from "./calcEffectiveTarget";
import { useEffectiveTargetKcal } from "./useEffectiveTargetKcal";

export interface DayImpactBase extends Pick<DayData, "entries" | "loading" | "error"> {
  /** What was eaten. */
  beforeKcal: number;
  beforeMacros: MacroGrams;
  targetKcal: EffectiveTarget["effectiveTargetKcal"];
  macroTargets: EffectiveTarget["macroTargets"];
}

/** What a view needs that shows how a meal would change the day, without the entry being edited. */
export function useDayImpactBase(date: string, editedEntryId?: string): DayImpactBase {
  const { entries: logged, target: override, loading, error } = useDayData(date);
  const entries = useMemo(
    () => logged.filter(({ id }) => id !== editedEntryId),
    [logged, editedEntryId],
  );
  const { profile } = useProfile();
  const target = useEffectiveTargetKcal(date, profile, override, entries);
  const before = useMemo(() => sumFood(entries), [entries]);
  return {
    entries,
    loading: loading || target.loading,
    error,
    ...before,
    targetKcal: target.effectiveTargetKcal,
    macroTargets: target.macroTargets,
  };
}

function sumFood(entries: DayData["entries"]) {
  const foods = entries.filter(({ entry_type }) => entry_type === "food");
  const { kcal: beforeKcal, ...beforeMacros } = toTotals(sumMacros(foods));
  return { beforeKcal, beforeMacros };
}
