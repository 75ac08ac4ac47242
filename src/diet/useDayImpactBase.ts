import { useMemo } from "react";
import { roundWhole } from "@/values/numbers";
import type { EffectiveTarget } from "./calcEffectiveTarget";
import { type MacroGrams, sumMacros } from "./sumMacros";
import { type DayData, useDayData } from "./useDayData";
import { useEffectiveTargetKcal } from "./useEffectiveTargetKcal";
import { useProfile } from "./useProfile";

export interface DayImpactBase extends Pick<DayData, "entries" | "loading"> {
  /** What was eaten. */
  beforeKcal: number;
  beforeMacros: MacroGrams;
  targetKcal: EffectiveTarget["effectiveTargetKcal"];
  macroTargets: EffectiveTarget["macroTargets"];
}

/** What a view needs that shows how a meal would change the day. */
export function useDayImpactBase(date: string): DayImpactBase {
  const { entries, target, loading } = useDayData(date);
  const { profile } = useProfile();
  const { effectiveTargetKcal, macroTargets } = useEffectiveTargetKcal(
    date,
    profile,
    target,
    entries,
  );
  const before = useMemo(() => sumFood(entries), [entries]);
  return { entries, loading, ...before, targetKcal: effectiveTargetKcal, macroTargets };
}

function sumFood(entries: DayData["entries"]) {
  const foods = entries.filter(({ entry_type }) => entry_type === "food");
  const { kcal, fat_g, carbs_g, protein_g, fiber_g } = sumMacros(foods);
  return {
    beforeKcal: roundWhole(kcal),
    beforeMacros: { fat: fat_g, carbs: carbs_g, protein: protein_g, fiber: fiber_g },
  };
}
