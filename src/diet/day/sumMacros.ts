import type { TotalsColumns } from "@/records/totals";
import { fmt1 } from "@/values/numbers";

const AMOUNTS = ["kcal", "protein_g", "fat_g", "carbs_g", "fiber_g"] as const;

/** Each food counts with the one decimal that the log keeps, also before it is logged. */
export function sumMacros(rows: readonly TotalsColumns[]): TotalsColumns {
  const sum = { kcal: 0, protein_g: 0, fat_g: 0, carbs_g: 0, fiber_g: 0 };
  for (const amount of AMOUNTS) {
    for (const row of rows) sum[amount] += fmt1(row[amount]);
    sum[amount] = fmt1(sum[amount]);
  }
  return sum;
}
