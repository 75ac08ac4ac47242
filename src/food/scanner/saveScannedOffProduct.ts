import { saveScannedFood } from "@/db/tables/foodLibrary";
import type { Database } from "@/platform/database/database.types";
import { toPer100Columns } from "@/records/totals";
import type { MappedFood } from "./mappedFood";

/** Keeps a product for the next scan of its code, which then needs no network. */
export function saveScannedOffProduct(
  db: Database,
  food: MappedFood,
  barcode: string,
): Promise<void> {
  const { name, servingWeight } = food;
  return saveScannedFood(db, { ...toPer100Columns(food), name, barcode, servingWeight });
}
