import type { Database } from "@/platform/database/database.types";
import { DEFAULT_MEAL_TAGS } from "@/values/mealTags";
import { insertMealTagRows } from "./insertRows";

/** The oldest of all times, so that a tag renamed on another phone is taken over. */
const seedTime = "1970-01-01T00:00:00.000Z";

/** Deleted tags count: whoever deleted all of them wants none. */
export function seedMealTags(db: Database): Promise<void> {
  return db.transaction(async (tx) => {
    if (await tx.first("SELECT 1 FROM meal_tags")) return;
    const tags = DEFAULT_MEAL_TAGS.map(({ name, color }, position) => ({
      id: `default-${name.toLowerCase()}`,
      name,
      color,
      sort_order: position,
      updated_at: seedTime,
    }));
    await insertMealTagRows(tx, tags);
  });
}
