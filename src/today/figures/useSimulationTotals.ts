import { useMemo } from "react";
import { useSimulationBasketStore } from "@/diet/basket/useSimulationBasketStore";
import { sumMacros } from "@/diet/day/sumMacros";
import { type Totals, toTotals } from "@/records/totals";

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
    return { previewGated, hasPreview: counted.length > 0, ...toTotals(sumMacros(counted)) };
  }, [items, previewGated]);
}
