import { insertMealTagRows } from "@/db/rows/insertRows";
import type { Database } from "@/platform/database/database.types";
import { DEFAULT_MEAL_TAGS } from "@/records/mealTags";
import { INTERNAL_SEED_UPDATED_AT } from "../tables/reminders";

/** Deleted tags count: whoever deleted all of them wants none. */
export function seedMealTags(db: Database): Promise<void> {
  return db.transaction(async (tx) => {
    if (await tx.first("SELECT 1 FROM meal_tags")) return;
    const tags = DEFAULT_MEAL_TAGS.map(({ name, color }, position) => ({
      id: `default-${name.toLowerCase()}`,
      name,
      color,
      sort_order: position,
      user_id: null,
      updated_at: INTERNAL_SEED_UPDATED_AT,
    }));
    await insertMealTagRows(tx, tags);
  });
}
