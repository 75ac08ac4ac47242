import { getOtherFoodLibraryItemByBarcode } from "@/db/tables/foodLibrary";
import type { Database } from "@/platform/database/database.types";
import type { FoodLibraryRow } from "@/records/rows.types";

/** The other food of the user that has the code. A scan doesn't count: it gives its code away. */
export async function findBarcodeOwner(
  db: Database,
  barcode: string,
  foodId: string,
): Promise<FoodLibraryRow | null> {
  const owner = await getOtherFoodLibraryItemByBarcode(db, barcode, foodId);
  return owner?.source === "scan" ? null : owner;
}
