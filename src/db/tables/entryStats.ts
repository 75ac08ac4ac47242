import type { Database } from "@/platform/database/database.types";
import type { DayStatsRow } from "@/records/dayStats.types";
import { foodNameKey } from "@/records/foodNameKey";
import type { EntriesArchiveRow } from "@/records/rows.types";
import { byDate } from "@/values/dates";
import { getArchivedDays } from "./entriesArchive";
import { IS_LIVE_FOOD } from "./liveEntries";

/** The sums of each day that has any; archived days take their food from the account's archive. */
export async function getStatsRange(
  db: Database,
  from: string,
  to: string,
  userId?: string | null,
): Promise<DayStatsRow[]> {
  const [days, archivedDays] = await Promise.all([
    sumEntries(db, from, to),
    getArchivedDays(db, from, to, userId),
  ]);
  if (archivedDays.length === 0) return days;

  const daysByDate = new Map(days.map((day) => [day.date, day]));
  for (const archived of archivedDays) {
    const { activity_kcal = 0, activity_carbs_g = 0 } = daysByDate.get(archived.date) ?? {};
    daysByDate.set(archived.date, { ...toFoodSums(archived), activity_kcal, activity_carbs_g });
  }
  return [...daysByDate.values()].sort(byDate);
}

async function sumEntries(db: Database, from: string, to: string): Promise<DayStatsRow[]> {
  const foodSum = (column: string) => `total(${column}) FILTER (WHERE entry_type = 'food')`;
  const activitySum = (column: string) => `total(${column}) FILTER (WHERE entry_type = 'activity')`;
  const rows = await db.all<Omit<DayStatsRow, "has_logged_food"> & { has_logged_food: number }>(
    `SELECT date, ${foodSum("kcal")} AS food_kcal, ${foodSum("protein_g")} AS protein_g,
       ${foodSum("fat_g")} AS fat_g, ${foodSum("carbs_g")} AS carbs_g,
       ${foodSum("fiber_g")} AS fiber_g,
       ${activitySum("kcal")} AS activity_kcal, ${activitySum("carbs_g")} AS activity_carbs_g,
       max(entry_type = 'food' AND source IS NOT 'auto_buffer') AS has_logged_food
     FROM entries WHERE date BETWEEN ? AND ? AND deleted_at IS NULL GROUP BY date ORDER BY date`,
    [from, to],
  );
  return rows.map((row) => ({ ...row, has_logged_food: row.has_logged_food === 1 }));
}

function toFoodSums({ date, kcal, protein, fat, carbs, fiber }: EntriesArchiveRow) {
  return {
    date,
    food_kcal: kcal,
    protein_g: protein,
    fat_g: fat,
    carbs_g: carbs,
    fiber_g: fiber,
  };
}

export interface TopFood {
  food_name: string;
  count: number;
  kcal: number;
}

/** "Łosoś" and "łosoś" are one food, which SQLite can't tell. */
export async function getTopFoodsRange(db: Database, from: string, to: string): Promise<TopFood[]> {
  const spellings = await db.all<TopFood>(
    `SELECT food_name, count(*) AS count, sum(kcal) AS kcal FROM entries
     WHERE date BETWEEN ? AND ? AND ${IS_LIVE_FOOD} GROUP BY food_name ORDER BY food_name`,
    [from, to],
  );
  const foods = new Map<string, TopFood>();
  for (const spelling of spellings) {
    const key = foodNameKey(spelling.food_name);
    const food = foods.get(key);
    if (food) {
      food.count += spelling.count;
      food.kcal += spelling.kcal;
    } else foods.set(key, { ...spelling });
  }
  return [...foods.values()];
}

/** The times at which food was logged, as far as they are known. */
export async function getLoggedAtRange(db: Database, from: string, to: string): Promise<string[]> {
  const rows = await db.all<{ logged_at: string }>(
    `SELECT logged_at FROM entries
     WHERE date BETWEEN ? AND ? AND logged_at IS NOT NULL AND ${IS_LIVE_FOOD}`,
    [from, to],
  );
  return rows.map((row) => row.logged_at);
}
