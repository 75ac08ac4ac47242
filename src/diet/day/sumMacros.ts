import type { Macros } from "@/records/rows.types";

export function sumMacros(rows: readonly Macros[]): Macros {
  const sum = { kcal: 0, protein_g: 0, fat_g: 0, carbs_g: 0, fiber_g: 0 };
  for (const row of rows) {
    sum.kcal += row.kcal;
    sum.protein_g += row.protein_g;
    sum.fat_g += row.fat_g;
    sum.carbs_g += row.carbs_g;
    sum.fiber_g += row.fiber_g;
  }
  return sum;
}
