import type { Database } from "@/platform/database/database.types";
import { foodNameKey } from "@/records/foodNameKey";
import type { EntryRow, FoodLibraryRow } from "@/records/rows.types";
import {
  AMOUNTS,
  mapTotals,
  type Per100Columns,
  portionOf,
  type TotalsColumns,
  toPer100Values,
  toTotals,
} from "@/records/totals";
import { fmt1, sum } from "@/values/numbers";
import { getFoodLibraryItemsByName, getFoodsLoggedAs } from "./foodLibrary";

type EntryAmounts = TotalsColumns & Pick<EntryRow, "quantity"> & Partial<Pick<EntryRow, "pieces">>;

/** The food that has the values of an entry, whatever it is called now. */
export async function findFoodOf(
  db: Database,
  entry: EntryAmounts & Pick<EntryRow, "food_name">,
): Promise<FoodLibraryRow | undefined> {
  const namesakes = await getFoodLibraryItemsByName(db, entry.food_name);
  const food = findByAmounts(namesakes, entry);
  return food ?? findByAmounts(await getFoodsLoggedAs(db, entry.food_name), entry);
}

/**
 * Whether an entry was logged with the values of a food. If that has others now, they were corrected
 * since. Those of the community are changed by others, and what came from a dish follows the dish.
 */
export function isLoggedFrom(
  { id, name, source }: FoodLibraryRow,
  entry: Pick<EntryRow, "food_name" | "food_id" | "dish_id">,
): boolean {
  const isLinked = id === entry.food_id && foodNameKey(name) === foodNameKey(entry.food_name);
  return isLinked && source !== "community" && !entry.dish_id;
}

/** The food that comes nearest: a spoonful of two kinds of milk contains nearly the same. */
export function findByAmounts(
  foods: readonly FoodLibraryRow[],
  entry: EntryAmounts,
): FoodLibraryRow | undefined {
  const distance = (food: FoodLibraryRow) => sum(differences(food, entry));
  return foods
    .filter((food) => givesAmounts(food, entry))
    .sort((one, other) => distance(one) - distance(other))[0];
}

/**
 * Whether an entry has the values of a library food but for rounding, whichever was made from the other:
 * - A form shows one decimal of what 100 g contain in the library.
 * - The log keeps one of each piece, for they can be added one by one, and the form before it two.
 * - A form that opens with an entry has one of 100 g again: `isReopened` is for amounts from there.
 */
export function givesAmounts(
  values: Per100Columns,
  entry: EntryAmounts,
  { isReopened = false } = {},
): boolean {
  const inPieces = (0.05 + 0.005) * Math.max(entry.pieces ?? 1, 1);
  const in100g = isReopened ? 0.05 + 0.05 : 0.05;
  const tolerance = inPieces + (in100g * entry.quantity) / 100 + 1e-6;
  return differences(values, entry).every((difference) => difference <= tolerance);
}

/** From what a form shows of the values. */
function differences(values: Per100Columns, entry: EntryAmounts): number[] {
  const portion = portionOf(entry.quantity, mapTotals(toPer100Values(values), fmt1));
  const logged = toTotals(entry);
  return AMOUNTS.map((amount) => Math.abs(portion[amount] - logged[amount]));
}
