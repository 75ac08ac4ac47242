import { useKeyedRead } from "@/db/live/useKeyedRead";
import { getFoodLibrary } from "@/db/tables/foodLibrary";
import type { Database } from "@/platform/database/database.types";
import type { FoodLibraryRow } from "@/records/rows.types";

/** One source, or all but the scans. */
type LibraryScope = "all" | Exclude<FoodLibraryRow["source"], "scan">;

const NO_FOODS: FoodLibraryRow[] = [];

/** The foods of the library by name. */
export function useFoodLibrary(scope: LibraryScope = "user") {
  const { value, failed, reload } = useKeyedRead(scope, readLibrary);
  return { items: value ?? NO_FOODS, loaded: value !== undefined, failed, reload };
}

function readLibrary(db: Database, scope: LibraryScope): Promise<FoodLibraryRow[]> {
  return getFoodLibrary(db, scope === "all" ? undefined : scope);
}
