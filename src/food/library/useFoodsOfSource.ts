import { useKeyedRead } from "@/db/live/useKeyedRead";
import { getFoodLibrary } from "@/db/tables/foodLibrary";
import type { Database } from "@/platform/database/database.types";
import type { FoodLibraryRow } from "@/records/rows.types";

export type LibrarySource = Exclude<FoodLibraryRow["source"], "scan">;

/**
 * The foods of one source by name. Most libraries are there at once; of one with thousands of foods
 * the first ones are, and until `isComplete` the others are read behind them.
 */
export function useFoodsOfSource(source: LibrarySource) {
  const first = useKeyedRead(source, readFirstFoods);
  const hasMore = first.value?.length === FIRST_FOODS;
  const all = useKeyedRead(hasMore ? source : null, readFoods);
  const isComplete = hasMore ? all.value !== undefined : first.value !== undefined;
  return {
    foods: all.value ?? first.value,
    isComplete,
    failed: !isComplete && (first.failed || all.failed),
    reload: () => {
      void first.reload();
      void all.reload();
    },
  };
}

/** More than anybody scrolls through before the others are there. */
const FIRST_FOODS = 500;

function readFirstFoods(db: Database, source: LibrarySource): Promise<FoodLibraryRow[]> {
  return getFoodLibrary(db, source, FIRST_FOODS);
}

function readFoods(db: Database, source: LibrarySource): Promise<FoodLibraryRow[]> {
  return getFoodLibrary(db, source);
}
