import { useLiveDishId } from "./useLiveDishId";

/** What an entry was logged from, and when. */
export interface EntryLinks {
  dishId: string | null;
  foodId: string | null;
  date: string;
}

/** The dish that an entry was logged from, while it exists, and the entry's date. */
export function useEntrySourceDish(
  entry: EntryLinks | null,
): { dishId: string; date: string } | null {
  const dishId = useLiveDishId(entry?.dishId);
  return entry && dishId ? { dishId, date: entry.date } : null;
}
