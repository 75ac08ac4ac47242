import { KCAL_PER_CARB, KCAL_PER_FAT, KCAL_PER_PROTEIN } from "@/values/energy";
import { roundTo } from "@/values/numbers";

const CARBS_SHARE = 0.7;
const PROTEIN_SHARE = 0.15;
const FAT_SHARE = 0.15;

/** The entry that stands for the small things of a day that nobody logs. */
export function calcAutoBufferMacros(bufferKcal: number) {
  const kcal = Math.max(0, bufferKcal);
  return {
    kcal,
    carbs_g: roundTo((kcal * CARBS_SHARE) / KCAL_PER_CARB, 2),
    protein_g: roundTo((kcal * PROTEIN_SHARE) / KCAL_PER_PROTEIN, 2),
    fat_g: roundTo((kcal * FAT_SHARE) / KCAL_PER_FAT, 2),
  };
}
