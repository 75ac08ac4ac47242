import { TOTALS_COLUMNS, type TotalsColumns } from "@/records/totals";
import { fmt1 } from "@/values/numbers";

/** Each food counts with the one decimal that the log keeps, also before it is logged. */
export function sumMacros(rows: readonly TotalsColumns[]): TotalsColumns {
  const sum = { kcal: 0, protein_g: 0, fat_g: 0, carbs_g: 0, fiber_g: 0 };
  for (const column of TOTALS_COLUMNS) {
    for (const row of rows) sum[column] += fmt1(row[column]);
    sum[column] = fmt1(sum[column]);
  }
  return sum;
}
