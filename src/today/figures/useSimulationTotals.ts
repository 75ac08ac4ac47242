import { useMemo } from "react";
import { useSimulationBasketStore } from "@/diet/basket/useSimulationBasketStore";
import { sumMacros } from "@/diet/day/sumMacros";
import type { Totals } from "@/records/macros.types";

/** What the simulation basket adds to the shown day. */
export interface SimulationTotals extends Totals {
  /** The day is shown with the basket. */
  previewGated: boolean;
  /** And the basket adds something to it. */
  hasPreview: boolean;
}

export function useSimulationTotals(isToday: boolean): SimulationTotals {
  const items = useSimulationBasketStore((state) => state.items);
  const previewGated = useSimulationBasketStore((state) => state.previewActive) && isToday;
  return useMemo(() => {
    const counted = previewGated ? items.filter(({ active }) => active) : [];
    const { kcal, fat_g, carbs_g, protein_g, fiber_g } = sumMacros(counted);
    return {
      previewGated,
      hasPreview: counted.length > 0,
      kcal,
      fat: fat_g,
      carbs: carbs_g,
      protein: protein_g,
      fiber: fiber_g,
    };
  }, [items, previewGated]);
}
