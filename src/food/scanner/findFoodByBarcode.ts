import { getFoodLibraryItemByBarcode } from "@/db/tables/foodLibrary";
import type { Database } from "@/platform/database/database.types";
import { logFailure } from "@/platform/logFailure";
import { fetchProductByBarcode } from "./fetchProductByBarcode";
import { type MappedFood, mapLibraryRowToFood, mapOffProductToFood } from "./mappedFood";
import { saveScannedOffProduct } from "./saveScannedOffProduct";

/**
 * The food with a normalised code: from the library, else from Open Food Facts, which the library
 * then remembers. Null when both don't know it; an `OffNetworkError` when the second could not be
 * asked.
 */
export async function findFoodByBarcode(
  db: Database,
  code: string,
  signal: AbortSignal,
): Promise<MappedFood | null> {
  const known = await getFoodLibraryItemByBarcode(db, code).catch(logFailure("The scan's look-up"));
  if (known) return mapLibraryRowToFood(known);

  const product = await fetchProductByBarcode(code, signal);
  if (!product) return null;
  const food = { ...mapOffProductToFood(product), barcode: code };
  await saveScannedOffProduct(db, food, code).catch(logFailure("Keeping a scan"));
  return food;
}
