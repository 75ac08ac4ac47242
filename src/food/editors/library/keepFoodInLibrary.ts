import {
  deleteScans,
  fillMissingFoodBarcode,
  getFoodLibraryItem,
  updateFoodLibraryItem,
  upsertFoodLibraryItem,
} from "@/db/tables/foodLibrary";
import type { Database } from "@/platform/database/database.types";
import { foodNameKey } from "@/records/foodNameKey";
import type { FoodLibraryRow, MacroMode } from "@/records/rows.types";
import { type Per100Columns, per100Of, type Totals, toPer100Columns } from "@/records/totals";
import { findBarcodeOwner } from "./findBarcodeOwner";

/** A food as it is logged; the amounts are those of the whole quantity. */
export interface LoggedFood extends Totals {
  name: string;
  /** Grams. */
  quantity: number;
  barcode?: string | null;
  pieces?: number;
  macroMode?: MacroMode;
}

/**
 * Saves what 100 g of a food contain and gives the id of its row. That is the row to overwrite, if it
 * still has the name, else the one with its code or name, else a new one. Foods with a name to skip
 * stay as they are: they get the code if they have none, and the answer is null.
 */
export async function keepFoodInLibrary(
  db: Database,
  food: LoggedFood,
  skipNames?: ReadonlySet<string> | null,
  overwriteId?: string | null,
): Promise<string | null> {
  if (!(food.quantity > 0)) return null;
  if (skipNames?.has(foodNameKey(food.name))) {
    if (food.barcode) await fillMissingFoodBarcode(db, food.name, food.barcode);
    return null;
  }

  const { name, barcode } = food;
  const values = toPer100Columns(per100Of(food.quantity, food));
  return db.transaction(async (tx) => {
    const chosen = overwriteId ? await getFoodLibraryItem(tx, overwriteId) : null;
    if (!chosen || foodNameKey(chosen.name) !== foodNameKey(name)) {
      return upsertFoodLibraryItem(tx, { ...values, name, barcode });
    }
    await overwriteFood(tx, chosen, values, barcode);
    return chosen.id;
  });
}

/** Saving by code instead would change the scan that the code was found in, which nobody sees. */
async function overwriteFood(
  tx: Database,
  { id, name, barcode: ownCode }: FoodLibraryRow,
  values: Per100Columns,
  barcode: string | null | undefined,
) {
  const isCodeFree = barcode && !ownCode && !(await findBarcodeOwner(tx, barcode, id));
  if (isCodeFree) await deleteScans(tx, barcode);
  await updateFoodLibraryItem(tx, id, { ...values, name }, isCodeFree ? barcode : undefined);
}
