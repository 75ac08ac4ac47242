import { useKeyedRead } from "@/db/live/useKeyedRead";
import { getFoodLibraryItem } from "@/db/tables/foodLibrary";
import type { FoodLibraryRow } from "@/records/rows.types";

interface FoodLookup {
  row: FoodLibraryRow | null;
  /** Whether the row is known, be it that there is none. */
  settled: boolean;
}

export function useFoodLibraryLookup(foodId: string | null | undefined): FoodLookup {
  const { value = null, settled } = useKeyedRead(foodId || null, getFoodLibraryItem);
  return { row: value, settled };
}
