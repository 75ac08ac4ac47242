import { useKeyedRead } from "@/db/live/useKeyedRead";
import { getEntryById } from "@/db/tables/entries";
import type { Database } from "@/platform/database/database.types";
import type { EntryLinks } from "./useEntrySourceDish";

/** Null for an entry that is deleted or not read yet. */
export function useEntryRow(entryId: string | null | undefined): EntryLinks | null {
  return useKeyedRead(entryId || null, readLinks).value ?? null;
}

async function readLinks(db: Database, entryId: string): Promise<EntryLinks | null> {
  const entry = await getEntryById(db, entryId);
  if (!entry || entry.deleted_at !== null) return null;
  return { dishId: entry.dish_id, foodId: entry.food_id, date: entry.date };
}
