import type { EntryRow } from "@/records/rows.types";
import { KCAL_PER_CARB } from "@/values/energy";
import { roundWhole } from "@/values/numbers";

/** What an activity burned, and what it adds to the day's carbohydrate, as whole numbers. */
export function activityFigures({ kcal, carbs_g }: Pick<EntryRow, "kcal" | "carbs_g">) {
  const burnedKcal = roundWhole(kcal);
  const carbKcal = roundWhole(carbs_g * KCAL_PER_CARB);
  const share = burnedKcal > 0 ? carbKcal / burnedKcal : 0;
  return {
    burnedKcal,
    carbKcal,
    carbsG: roundWhole(carbs_g),
    /** Of the burned energy. Above 100 when the user gave more carbohydrate than was burned. */
    carbPct: roundWhole(share * 100),
    /** The same for a bar, at most 1. */
    carbShare: Math.min(1, share),
  };
}
