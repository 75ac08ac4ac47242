import type { Database } from "@/platform/database/database.types";
import type { FoodLibraryRow, FoodValues } from "@/records/rows.types";

interface FoodPer100 extends FoodValues {
  food_name: string;
}

/** A food with the amounts of its latest entry. */
export interface RecentLoggedFood extends FoodPer100 {
  last_weight: number;
  dish_id: string | null;
  last_tag_id: string | null;
}

/** Dishes carry no source. */
export interface FoodSuggestion
  extends FoodPer100,
    Partial<Omit<RecentLoggedFood, keyof FoodPer100>> {
  source?: "history" | FoodLibraryRow["source"];
}

/** What has the query in its name: foods from the log, then dishes, then foods from the library. */
export async function getFoodSuggestions(
  db: Database,
  query: string,
  { includeDishes = false } = {},
): Promise<FoodSuggestion[]> {
  const [logged, dishes, library] = await Promise.all([
    findLoggedFoods(db, query),
    includeDishes ? findDishes(db, query) : [],
    query === "" ? [] : findLibraryFoods(db, query),
  ]);
  const names = new Set(logged.map(nameKey));
  const newDishes = dishes.filter((dish) => !names.has(nameKey(dish)));
  for (const dish of newDishes) names.add(nameKey(dish));
  return [...logged, ...newDishes, ...library.filter((food) => !names.has(nameKey(food)))];
}

/** The foods logged most often since a day, each with the amounts of its latest entry. */
export function getRecentLoggedFoods(
  db: Database,
  sinceDate: string,
  limit = 20,
): Promise<RecentLoggedFood[]> {
  // With max() in it, the query takes the other columns from the row that has the maximum.
  return db.all(
    `SELECT ${LOGGED_FOOD_COLUMNS} FROM entries AS entry INDEXED BY idx_entries_date
     WHERE date >= ? AND ${isLoggedFood("entry")}
     GROUP BY food_name ORDER BY count(*) DESC, max(rowid) DESC LIMIT ?`,
    [sinceDate, limit],
  );
}

const per100 = (column: string) => `round(${column} * 100 / quantity, 1)`;

const LOGGED_FOOD_COLUMNS = `food_name, ${per100("kcal")} AS kcal_per_100,
  ${per100("protein_g")} AS protein_per_100, ${per100("fat_g")} AS fat_per_100,
  ${per100("carbs_g")} AS carbs_per_100, ${per100("fiber_g")} AS fiber_per_100,
  quantity AS last_weight, dish_id, tag_id AS last_tag_id`;

const isLoggedFood = (entry: string) =>
  `${entry}.entry_type = 'food' AND ${entry}.source IS NOT 'auto_buffer'
   AND ${entry}.quantity > 0 AND ${entry}.deleted_at IS NULL`;

/** Walks back through the log only until it has enough foods, which is soon for a short query. */
function findLoggedFoods(db: Database, query: string): Promise<FoodSuggestion[]> {
  return db.all(
    `SELECT ${LOGGED_FOOD_COLUMNS}, 'history' AS source FROM entries AS entry NOT INDEXED
     WHERE food_name LIKE '%' || ? || '%' AND ${isLoggedFood("entry")} AND NOT EXISTS (
       SELECT 1 FROM entries AS later
       WHERE later.food_name = entry.food_name AND later.rowid > entry.rowid
         AND ${isLoggedFood("later")})
     ORDER BY rowid DESC LIMIT 5`,
    [query],
  );
}

function findDishes(db: Database, query: string): Promise<FoodSuggestion[]> {
  const mean = (column: string) => `round(sum(weight * ${column}) / sum(weight), 1) AS ${column}`;
  return db.all(
    `SELECT name AS food_name, ${mean("kcal_per_100")}, ${mean("protein_per_100")},
       ${mean("fat_per_100")}, ${mean("carbs_per_100")}, ${mean("fiber_per_100")},
       round(sum(weight), 1) AS last_weight, dishes.id AS dish_id
     FROM dishes JOIN dish_ingredients ON dish_id = dishes.id
     WHERE name LIKE '%' || ? || '%' AND dishes.deleted_at IS NULL
       AND dish_ingredients.deleted_at IS NULL
     GROUP BY dishes.id HAVING sum(weight) > 0 ORDER BY created_at DESC LIMIT ?`,
    [query, query === "" ? 10 : 15],
  );
}

function findLibraryFoods(db: Database, query: string): Promise<FoodSuggestion[]> {
  return db.all(
    `SELECT name AS food_name, kcal_per_100, protein_per_100, fat_per_100, carbs_per_100,
       fiber_per_100, source
     FROM food_library
     WHERE name LIKE '%' || ? || '%' AND source <> 'scan' AND deleted_at IS NULL
     ORDER BY CASE source WHEN 'user' THEN 0 WHEN 'community' THEN 1 ELSE 2 END, name LIMIT 15`,
    [query],
  );
}

/** SQLite lower-cases only ASCII letters. */
function nameKey({ food_name }: FoodPer100): string {
  return food_name.toLowerCase();
}
