import { mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import SqliteFile from "better-sqlite3";
import { exportAllData } from "@/db/allData/exportAllData";
import { importAllData } from "@/db/allData/importAllData";
import { getActivitiesRange } from "@/db/tables/activityEntries";
import { getResolvedBasketItems } from "@/db/tables/basketItems";
import { getDailyTargetsRange, getDayTarget } from "@/db/tables/dailyTargets";
import { getPhases } from "@/db/tables/deficitPhases";
import { getDishes, getDishIngredientNames, getDishWithIngredients } from "@/db/tables/dishes";
import { listDrafts } from "@/db/tables/drafts";
import { getDayEntries, getEntriesByTagInRange, getFoodHistory } from "@/db/tables/entries";
import { getArchiveDay } from "@/db/tables/entriesArchive";
import { getLoggedAtRange, getStatsRange, getTopFoodsRange } from "@/db/tables/entryStats";
import { listSessionsOnDate, listUpcomingEvents } from "@/db/tables/events";
import { getFoodLibrary } from "@/db/tables/foodLibrary";
import { getFoodSuggestions, getRecentLoggedFoods } from "@/db/tables/foodSuggestions";
import { getMealTags, getTagStatsByDayRange } from "@/db/tables/mealTags";
import { getProfile } from "@/db/tables/profile";
import { getReminders } from "@/db/tables/reminders";
import { getActivePlan } from "@/db/tables/trainingPlans";
import { getWeightHistory, getWeightRange } from "@/db/tables/weightEntries";
import { migrateDbIfNeeded } from "@/db/upgrade/migrateDbIfNeeded";
import type { Database, SqlValue } from "@/platform/database/database.types";
import { openTestDatabase } from "@/platform/database/openTestDatabase";
import { BACKUP_CATEGORIES } from "@/records/dataCategories";
import { shiftDay, todayISO } from "@/values/dates";
import { addFiveYears } from "./addFiveYears";
import { compare, measure } from "./compare";

const today = todayISO();
const monthAgo = shiftDay(today, -30);
const yearAgo = shiftDay(today, -365);

/**
 * What the screens read whenever they come into view. It should take at most 1.5 times as long as
 * its statements alone, or twice as long for a single row.
 */
const reads: Record<string, (db: Database) => Promise<unknown>> = {
  "a day's entries": (db) => getDayEntries(db, today),
  "a day's archive": (db) => getArchiveDay(db, yearAgo),
  "a day's targets": (db) => getDayTarget(db, today),
  "a day's sessions": (db) => listSessionsOnDate(db, today),
  "coming events": (db) => listUpcomingEvents(db, today),
  "the profile": getProfile,
  "the phases of the cut": getPhases,
  "the meal tags": getMealTags,
  "the reminders": getReminders,
  "the basket": getResolvedBasketItems,
  "the active plan": getActivePlan,
  "the drafts of entries": (db) => listDrafts(db, "entry"),
  "the weights of late": getWeightHistory,
  "a year of weights": (db) => getWeightRange(db, yearAgo, today),
  "a month of daily sums": (db) => getStatsRange(db, monthAgo, today),
  "a year of daily sums": (db) => getStatsRange(db, yearAgo, today),
  "a month of targets": (db) => getDailyTargetsRange(db, monthAgo, today),
  "a month of activities": (db) => getActivitiesRange(db, monthAgo, today),
  "a month of top foods": (db) => getTopFoodsRange(db, monthAgo, today),
  "a month of meal times": (db) => getLoggedAtRange(db, monthAgo, today),
  "a month of tag sums": (db) => getTagStatsByDayRange(db, monthAgo, today),
  "a month of one tag": (db) => getEntriesByTagInRange(db, monthAgo, today, "default-lunch"),
  "the foods of late": (db) => getRecentLoggedFoods(db, monthAgo),
  "all food ever logged": getFoodHistory,
  "the food library": (db) => getFoodLibrary(db),
  "the dishes": getDishes,
  "the names of all ingredients": getDishIngredientNames,
  "a dish": (db) => getDishWithIngredients(db, "dish-7"),
};

export default async function measureData() {
  const folder = mkdtempSync(join(tmpdir(), "bench-"));
  const path = join(folder, "log.db");
  const db = openTestDatabase(path);
  await migrateDbIfNeeded(db);
  await addFiveYears(db, today);

  const plain = new SqliteFile(path);
  for (const [name, read] of Object.entries(reads)) {
    const found = await read(db);
    if (!found || (Array.isArray(found) && found.length === 0)) throw new Error(`No ${name}`);
    const statements = (await record(db, read)).map(({ sql, params }) => {
      const statement = plain.prepare(sql);
      return () => statement.all(...params);
    });
    await compare(
      name,
      () => {
        for (const run of statements) run();
      },
      () => read(db),
    );
  }
  plain.close();

  await measure("opening an up-to-date file", 50, async () => {
    const opened = openTestDatabase(path);
    await migrateDbIfNeeded(opened);
    await opened.close();
  });
  for (const letter of ["e", "z"]) {
    await measure(`suggestions for "${letter}"`, 20, () =>
      getFoodSuggestions(db, letter, { includeDishes: true }),
    );
  }
  await measure("exporting everything", 2000, () => exportAllData(db));
  const data = await exportAllData(db);
  await measure("importing everything", 2000, () => importAllData(db, data, BACKUP_CATEGORIES));

  await db.close();
  rmSync(folder, { recursive: true });
}

/** The statements that a read consists of. */
async function record(db: Database, read: (db: Database) => Promise<unknown>) {
  const statements: { sql: string; params: readonly SqlValue[] }[] = [];
  const recorder: Database = Object.create(db);
  recorder.first = (sql, params = []) => {
    statements.push({ sql, params });
    return db.first(sql, params);
  };
  recorder.all = (sql, params = []) => {
    statements.push({ sql, params });
    return db.all(sql, params);
  };
  await read(recorder);
  return statements;
}
