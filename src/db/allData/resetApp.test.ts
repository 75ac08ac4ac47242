import { fillTables, findLosses } from "@/db/testing/fillTables";
import { migrateDbIfNeeded } from "@/db/upgrade/migrateDbIfNeeded";
import type { Database } from "@/platform/database/database.types";
import { openTestDatabase } from "@/platform/database/openTestDatabase";
import { listAiProviders } from "../tables/aiProviders";
import { getFoodLibrary } from "../tables/foodLibrary";
import { getProfile } from "../tables/profile";
import { ensureInternalReminders } from "../tables/reminders";
import { exportAllData } from "./exportAllData";
import {
  resetApp,
  resetDishesAndFoods,
  resetEventsAndSessions,
  resetLog,
  resetProfile,
  resetSettingsData,
} from "./resetApp";

let db: Database;
beforeEach(async () => {
  db = openTestDatabase();
  await migrateDbIfNeeded(db);
});

const log = ["entries", "entries_archive", "daily_targets", "weight_entries"];

test.each<[(db: Database) => Promise<void>, string[]]>([
  [resetLog, [...log, "edited entry"]],
  [resetProfile, ["note", "deficit_phases"]],
  [
    resetDishesAndFoods,
    ["dishes", "dish_ingredients", "food_library", "edited dish", "logged dish"],
  ],
  [resetEventsAndSessions, ["events", "reminders", "training_plans", "training_plan_weeks"]],
  [resetSettingsData, ["ai_providers"]],
])("%p takes only its part", async (reset, expected) => {
  await fillTables(db);
  expect(await findLosses(db, () => reset(db))).toEqual(new Set(expected));
});

test("the whole app is as new, but for foods that are not the user's own", async () => {
  await ensureInternalReminders(db);
  const asNew = await exportAllData(db);
  await fillTables(db);
  await db.exec(`INSERT INTO food_library (id, name, kcal_per_100, source, created_at)
    VALUES ('seed:oats', 'Oats', 370, 'seed', ''), ('community:fig', 'Fig', 74, 'community', '')`);
  await resetApp(db);
  expect(await exportAllData(db)).toEqual(asNew);
  expect(await getFoodLibrary(db)).toHaveLength(2);
  expect(await listAiProviders(db)).toEqual([]);
});

test("an emptied profile keeps its language and its connections", async () => {
  await resetProfile(db);
  expect(await getProfile(db)).toBeNull();
  await fillTables(db);
  await resetProfile(db);
  expect(await getProfile(db)).toMatchObject({
    language: "pl",
    intervals_icu_api_key: "icu key",
    intervals_icu_athlete_id: "i7",
    weight_kg: null,
    deficit_kcal: null,
    pre_event_tier: null,
    cut_breaks_enabled: true,
  });
});
