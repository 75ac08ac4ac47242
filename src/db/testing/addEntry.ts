import { insertEntryRow } from "@/db/rows/insertRows";
import type { Database } from "@/platform/database/database.types";
import type { EntryRow } from "@/records/rows.types";

let count = 0;

/** Stores 100 g of rice with 130 kcal on 5 March 2024, or what the row says instead. */
export async function addEntry(
  db: Database,
  { id = `entry-${++count}`, deleted_at = null, ...row }: Partial<EntryRow> = {},
): Promise<void> {
  await insertEntryRow(db, {
    id,
    food_name: "Rice",
    date: "2024-03-05",
    quantity: 100,
    kcal: 130,
    entry_type: "food",
    source: "manual",
    ...row,
  });
  if (deleted_at) await db.run("UPDATE entries SET deleted_at = ? WHERE id = ?", [deleted_at, id]);
}
