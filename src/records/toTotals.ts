import type { Totals } from "./macros.types";
import type { Macros } from "./rows.types";

/** What a row of the database says of a food, as forms and screens name it. */
export function toTotals({ kcal, protein_g, fat_g, carbs_g, fiber_g }: Macros): Totals {
  return { kcal, protein: protein_g, fat: fat_g, carbs: carbs_g, fiber: fiber_g };
}

/** As the database stores them. */
export function toMacros({ kcal, protein, fat, carbs, fiber }: Totals): Macros {
  return { kcal, protein_g: protein, fat_g: fat, carbs_g: carbs, fiber_g: fiber };
}
