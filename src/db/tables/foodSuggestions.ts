import type { Database } from "@/platform/database/database.types";
import { foodNameKey } from "@/records/foodNameKey";
import type { EntryRow, FoodLibraryRow } from "@/records/rows.types";
import {
  mapPer100Columns,
  mapTotals,
  PER_100_COLUMNS,
  type Per100Columns,
  TOTALS_COLUMNS,
  type TotalsColumns,
  toPer100Columns,
  toTotals,
} from "@/records/totals";
import { fmt1 } from "@/values/numbers";
import { anyCase } from "./anyCase";
import { findByAmounts, isLoggedFrom } from "./findFoodOf";
import { getFoodsByNames } from "./foodLibrary";

interface FoodPer100 extends Per100Columns {
  food_name: string;
}

/** A food with the amounts and the tag of its latest entry. */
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
export async function getRecentLoggedFoods(
  db: Database,
  sinceDate: string,
  limit = 20,
): Promise<RecentLoggedFood[]> {
  // With max() in it, the query takes the other columns from the row that has the maximum.
  const entries = await db.all<LoggedFoodRow>(
    `SELECT ${LOGGED_FOOD_COLUMNS} FROM entries AS entry INDEXED BY idx_entries_date
     WHERE date >= ? AND ${isLoggedFood("entry")}
     GROUP BY food_name ORDER BY count(*) DESC, max(rowid) DESC LIMIT ?`,
    [sinceDate, limit],
  );
  return withLibraryValues(db, entries);
}

const LOGGED_FOOD_COLUMNS = `food_name, ${TOTALS_COLUMNS.join(", ")}, quantity, pieces, dish_id,
  food_id, tag_id`;

type LoggedFoodRow = TotalsColumns &
  Pick<EntryRow, "food_name" | "quantity" | "pieces" | "dish_id" | "food_id" | "tag_id">;

const isLoggedFood = (entry: string) =>
  `${entry}.entry_type = 'food' AND ${entry}.source IS NOT 'auto_buffer'
   AND ${entry}.quantity > 0 AND ${entry}.deleted_at IS NULL`;

/** Walks back through the log only until it has enough foods, which is soon for a short query. */
async function findLoggedFoods(db: Database, query: string): Promise<FoodSuggestion[]> {
  const { matches, pattern } = searchFor(query);
  const entries = await db.all<LoggedFoodRow>(
    `SELECT ${LOGGED_FOOD_COLUMNS} FROM entries AS entry NOT INDEXED
     WHERE food_name ${matches} ? AND ${isLoggedFood("entry")} AND NOT EXISTS (
       SELECT 1 FROM entries AS later
       WHERE later.food_name = entry.food_name AND later.rowid > entry.rowid
         AND ${isLoggedFood("later")})
     ORDER BY rowid DESC LIMIT 5`,
    [pattern],
  );
  const foods = await withLibraryValues(db, entries);
  return foods.map((food) => ({ ...food, source: "history" }));
}

/**
 * An entry's amounts are rounded, and so say little of what 100 g of the food contain: 1.3 g in 20 g
 * can be anything from 6.3 to 6.7. The food library knows, unless the entry was logged with others.
 */
async function withLibraryValues(
  db: Database,
  entries: readonly LoggedFoodRow[],
): Promise<RecentLoggedFood[]> {
  const library = await getFoodsByNames(
    db,
    entries.map(({ food_name }) => food_name),
  );
  return entries.map((entry) => {
    const { food_name, quantity, dish_id, tag_id } = entry;
    const name = nameKey(entry);
    const namesakes = library.filter((known) => foodNameKey(known.name) === name);
    const food =
      namesakes.find((known) => isLoggedFrom(known, entry)) ?? findByAmounts(namesakes, entry);
    const values = food ?? valuesOf(entry);
    return {
      food_name,
      ...mapPer100Columns((value) => fmt1(values[value])),
      last_weight: quantity,
      dish_id,
      last_tag_id: tag_id,
    };
  });
}

function valuesOf(entry: LoggedFoodRow): Per100Columns {
  return toPer100Columns(mapTotals(toTotals(entry), (amount) => (amount * 100) / entry.quantity));
}

function findDishes(db: Database, query: string): Promise<FoodSuggestion[]> {
  const { matches, pattern } = searchFor(query);
  const mean = (column: string) => `round(sum(weight * ${column}) / sum(weight), 1) AS ${column}`;
  return db.all(
    `SELECT name AS food_name, ${PER_100_COLUMNS.map(mean).join(", ")},
       round(sum(weight), 1) AS last_weight, dishes.id AS dish_id
     FROM dishes JOIN dish_ingredients ON dish_id = dishes.id
     WHERE name ${matches} ? AND dishes.deleted_at IS NULL
       AND dish_ingredients.deleted_at IS NULL
     GROUP BY dishes.id HAVING sum(weight) > 0 ORDER BY created_at DESC LIMIT ?`,
    [pattern, query === "" ? 10 : 15],
  );
}

function findLibraryFoods(db: Database, query: string): Promise<FoodSuggestion[]> {
  const { matches, pattern } = searchFor(query);
  return db.all(
    `SELECT name AS food_name, ${PER_100_COLUMNS.join(", ")}, source
     FROM food_library
     WHERE name ${matches} ? AND source <> 'scan' AND deleted_at IS NULL
     ORDER BY CASE source WHEN 'user' THEN 0 WHEN 'community' THEN 1 ELSE 2 END, name LIMIT 15`,
    [pattern],
  );
}

/**
 * For text that contains the query. LIKE is faster, but knows the case of ASCII letters alone and
 * takes "%" and "_" for any others.
 */
function searchFor(query: string) {
  return /^[ -~]*$/.test(query) && !/[%_]/.test(query)
    ? { matches: "LIKE", pattern: `%${query}%` }
    : { matches: "GLOB", pattern: `*${anyCase(query)}*` };
}

function nameKey({ food_name }: Pick<FoodPer100, "food_name">): string {
  return foodNameKey(food_name);
}
