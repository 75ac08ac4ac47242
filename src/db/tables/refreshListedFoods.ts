import { insertFoodLibraryRows } from "@/db/rows/insertRows";
import type { Database } from "@/platform/database/database.types";
import type { FoodLibraryRow } from "@/records/rows.types";
import { PER_100_COLUMNS } from "@/records/totals";

const RENEWED_COLUMNS = ["name", ...PER_100_COLUMNS, "barcode"] as const;

/** A food as the list that it comes from has it now. */
export type ListedFood = Pick<FoodLibraryRow, "id" | (typeof RENEWED_COLUMNS)[number]> & {
  updated_at: string;
};

/**
 * Adds the foods that are missing and renews the others. Leaves alone what the user deleted or made
 * their own, and what is up to date.
 */
export async function refreshListedFoods(
  db: Database,
  source: FoodLibraryRow["source"],
  foods: readonly ListedFood[],
): Promise<void> {
  await insertFoodLibraryRows(
    db,
    foods.map((food) => ({ ...food, source, created_at: food.updated_at, user_id: null })),
    { onConflict: "ignore" },
  );
  const listed = (column: string) => `listed.value ->> '${column}'`;
  await db.run(
    `UPDATE food_library SET updated_at = ${listed("updated_at")},
       ${RENEWED_COLUMNS.map((column) => `${column} = ${listed(column)}`).join(", ")}
     FROM json_each(?) AS listed
     WHERE food_library.id = ${listed("id")} AND source = ? AND deleted_at IS NULL
       AND (${RENEWED_COLUMNS.map((column) => `${column} IS NOT ${listed(column)}`).join(" OR ")})`,
    [JSON.stringify(foods), source],
  );
}
