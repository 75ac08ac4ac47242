import {
  deleteScans,
  getFoodLibraryItem,
  updateFoodLibraryItem,
  upsertFoodLibraryItem,
} from "@/db/tables/foodLibrary";
import type { Database } from "@/platform/database/database.types";
import type { FoodLibraryRow } from "@/records/rows.types";
import type { Per100Columns } from "@/records/totals";
import { findBarcodeOwner } from "./findBarcodeOwner";

interface EditedLibraryFood extends Per100Columns {
  name: string;
  barcode: string | null;
  /** Without it the stored code stays. */
  hasNewBarcode: boolean;
}

/**
 * Changes a library food, unless another one has its new code: then that one is the answer, and
 * nothing is written. A food that was deleted meanwhile is added again.
 */
export function updateLibraryFood(
  db: Database,
  id: string,
  { barcode, hasNewBarcode, ...food }: EditedLibraryFood,
): Promise<FoodLibraryRow | null> {
  return db.transaction(async (tx) => {
    const owner = hasNewBarcode && barcode ? await findBarcodeOwner(tx, barcode, id) : null;
    if (owner) return owner;
    if (barcode) await deleteScans(tx, barcode);
    if (await getFoodLibraryItem(tx, id)) {
      await updateFoodLibraryItem(tx, id, food, hasNewBarcode ? barcode : undefined);
    } else {
      await upsertFoodLibraryItem(tx, { ...food, barcode });
    }
    return null;
  });
}
