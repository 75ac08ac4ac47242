import { saveScannedFood } from "@/db/tables/foodLibrary";
import { toFoodValues } from "@/food/portion/per100Of";
import type { Database } from "@/platform/database/database.types";
import type { MappedFood } from "./mappedFood";

/** Keeps a product for the next scan of its code, which then needs no network. */
export function saveScannedOffProduct(
  db: Database,
  food: MappedFood,
  barcode: string,
  userId: string | null,
): Promise<void> {
  const { name, servingWeight } = food;
  return saveScannedFood(db, { ...toFoodValues(food), name, barcode, servingWeight }, userId);
}
