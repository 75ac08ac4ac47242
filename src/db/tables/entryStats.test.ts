import { insertEntriesArchiveRows } from "@/db/rows/insertRows";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import type { Database } from "@/platform/database/database.types";
import { addEntry } from "../testing/addEntry";
import { getArchiveDay } from "./entriesArchive";
import { getLoggedAtRange, getStatsRange, getTopFoodsRange } from "./entryStats";

let db: Database;
beforeEach(async () => {
  db = await openAppDatabase();
  jest.useFakeTimers({ now: new Date("2024-03-20T08:00:00Z") });
});

const sums = { protein_g: 0, fat_g: 0, carbs_g: 0, fiber_g: 0, activity_carbs_g: 0 };

test("a day's sums keep food and activities apart and tell whether food was logged", async () => {
  await addEntry(db, { date: "2024-03-12", source: "auto_buffer", kcal: 200 });
  await addEntry(db, { date: "2024-03-11", entry_type: "activity", kcal: 400, carbs_g: 100 });
  await addEntry(db, { date: "2024-03-10", kcal: 100.5, fat_g: 1.5 });
  await addEntry(db, { date: "2024-03-10", kcal: 200, fat_g: 2 });
  await addEntry(db, { date: "2024-03-10", kcal: 300, entry_type: "activity" });
  await addEntry(db, { date: "2024-03-10", deleted_at: "then" });
  await addEntry(db, { date: "2024-03-13" });

  expect(await getStatsRange(db, "2024-03-10", "2024-03-12")).toEqual([
    {
      ...sums,
      date: "2024-03-10",
      food_kcal: 300.5,
      fat_g: 3.5,
      activity_kcal: 300,
      has_logged_food: true,
    },
    {
      ...sums,
      date: "2024-03-11",
      food_kcal: 0,
      activity_kcal: 400,
      activity_carbs_g: 100,
      has_logged_food: false,
    },
    { ...sums, date: "2024-03-12", food_kcal: 200, activity_kcal: 0, has_logged_food: false },
  ]);
});

test("archived days take their food from the archive of the account, or of all without one", async () => {
  const archived = { kcal: 2000, fat: 60, carbs: 250, protein: 90, fiber: 30, entry_count: 5 };
  await insertEntriesArchiveRows(db, [
    { ...archived, date: "2024-03-05" },
    { ...archived, date: "2024-03-05", kcal: 900, entry_count: 2, user_id: "ola" },
    { ...archived, date: "2024-03-04", user_id: "ola" },
    { ...archived, date: "2024-03-06" },
  ]);
  await addEntry(db, { date: "2024-03-05", kcal: 100 });
  await addEntry(db, { date: "2024-03-05", kcal: 300, carbs_g: 20, entry_type: "activity" });
  await addEntry(db, { date: "2024-03-06", kcal: 100 });

  const food = { food_kcal: 2000, protein_g: 90, fat_g: 60, carbs_g: 250, fiber_g: 30 };
  expect(await getStatsRange(db, "2024-03-01", "2024-03-31")).toEqual([
    { ...food, date: "2024-03-04", activity_kcal: 0, activity_carbs_g: 0 },
    { ...food, date: "2024-03-05", activity_kcal: 300, activity_carbs_g: 20 },
    { ...sums, date: "2024-03-06", food_kcal: 100, activity_kcal: 0, has_logged_food: true },
  ]);
  expect(await getArchiveDay(db, "2024-03-05")).toMatchObject(archived);
  expect(await getArchiveDay(db, "2024-03-05", "ola")).toMatchObject({ kcal: 900 });
  expect(await getArchiveDay(db, "2024-03-05", "jan")).toBeNull();
  expect(await getArchiveDay(db, "2024-03-06")).toBeNull();
});

test("the foods of a range count under any spelling, with the times of their logging", async () => {
  await addEntry(db, { food_name: "łosoś", logged_at: "2024-03-05T10:00:00.000Z" });
  await addEntry(db, { food_name: "Łosoś" });
  await addEntry(db, { food_name: "Łosoś", entry_type: "activity", logged_at: "then" });
  const range = ["2024-03-05", "2024-03-05"] as const;
  expect(await getTopFoodsRange(db, ...range)).toEqual([
    { food_name: "Łosoś", count: 2, kcal: 260 },
  ]);
  expect(await getLoggedAtRange(db, ...range)).toEqual(["2024-03-05T10:00:00.000Z"]);
});
