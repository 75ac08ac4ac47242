import type { LoggedFood } from "@/food/editors/library/keepFoodInLibrary";
import type { EntryRow, FoodLibraryRow } from "@/records/rows.types";
import { per100Of, portionOf, toPer100Values } from "@/records/totals";
import { caloriesFromMacros } from "@/values/energy";
import { roundWhole } from "@/values/numbers";
import type { EntryForm } from "./useEntryForm";

/**
 * What the user hasn't changed comes from the library food that the portion was logged from. The form
 * has it from the portion, where it is rounded: with 0.1 g in 3 g of a food, 100 g can have anything
 * from 2 to 5.
 */
export function withExactAmounts<Food extends LoggedFood>(
  food: Food,
  stored: Pick<EntryRow, "quantity" | "pieces">,
  libraryFood: FoodLibraryRow,
  form: Pick<EntryForm, "changed" | "source">,
): Food {
  // The log keeps one decimal of each piece, the library one of 100 g: the heavier is the more exact.
  const pieceWeight = stored.quantity / Math.max(stored.pieces ?? 1, 1);
  if (pieceWeight >= 100) return food;
  const per100 = toPer100Values(libraryFood);
  const edited = per100Of(food.quantity, food);
  for (const value of form.changed.values) per100[value] = edited[value];
  // Once a macro is typed, the form works the energy out from all of them.
  if (form.changed.values.length > 0 && !form.source) {
    const { protein, fat, carbs, fiber } = per100;
    per100.kcal = roundWhole(caloriesFromMacros(protein, fat, carbs, fiber));
  }
  return { ...food, ...portionOf(food.quantity, per100) };
}
