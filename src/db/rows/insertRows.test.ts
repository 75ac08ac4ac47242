import type { TableName } from "@/db/schema";
import { fillTables } from "@/db/testing/fillTables";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { setAccountId } from "@/platform/accountId";
import type { Database } from "@/platform/database/database.types";
import { decryptKey, isEncryptedKey } from "@/platform/storage/keyCipher";
import {
  insertDailyTargetRow,
  insertDeficitPhaseRow,
  insertDishIngredientRow,
  insertDishRow,
  insertDraftRow,
  insertEntriesArchiveRows,
  insertEntryRow,
  insertEntryRows,
  insertEventRow,
  insertFoodLibraryRow,
  insertMealTagRow,
  insertProfileRow,
  insertReminderRow,
  insertTrainingPlanRow,
  insertTrainingPlanWeekRow,
  insertWeightEntryRow,
} from "./insertRows";
import type { ConflictMode } from "./rowWriters";

type Row<Insert extends (db: Database, row: never) => unknown> = Parameters<Insert>[1];

let db: Database;
beforeEach(async () => {
  db = await openAppDatabase();
});

const entry = (row: Partial<Row<typeof insertEntryRow>> = {}): Row<typeof insertEntryRow> => ({
  id: "entry",
  food_name: "Apple",
  date: "2026-03-05",
  quantity: 100,
  kcal: 52,
  entry_type: "food",
  source: "manual",
  ...row,
});

test("amounts are rounded to one decimal, except weights and daily totals", async () => {
  const [id, date, time] = ["a", "2026-03-05", "2026-03-05T09:07:00.000Z"];
  await insertEntryRow(db, entry({ kcal: 123.456, protein_g: Number.NaN }));
  await insertWeightEntryRow(db, { id, date, weight_kg: 70.25, created_at: time });
  const totals = { kcal: 1999.96, fat: 0.25, carbs: 0, protein: 0, entry_count: 3 };
  await insertEntriesArchiveRows(db, [{ date, ...totals }]);

  expect(await db.first("SELECT kcal, protein_g, fat_g FROM entries")).toEqual({
    kcal: 123.5,
    protein_g: 0,
    fat_g: 0,
  });
  expect(await db.first("SELECT weight_kg FROM weight_entries")).toEqual({ weight_kg: 70.25 });
  expect(await db.first("SELECT user_id, kcal, fat FROM entries_archive")).toEqual({
    user_id: "",
    kcal: 1999.96,
    fat: 0.25,
  });
});

describe("a row that is written while an account is signed in", () => {
  beforeEach(() => setAccountId("me"));
  afterEach(() => setAccountId(null));

  test.each<[TableName, (db: Database, row: never) => Promise<unknown>, string | null]>([
    ["entries", insertEntryRow, "me"],
    ["dishes", insertDishRow, "me"],
    ["dish_ingredients", insertDishIngredientRow, "me"],
    ["food_library", insertFoodLibraryRow, "me"],
    ["weight_entries", insertWeightEntryRow, "me"],
    ["meal_tags", insertMealTagRow, "me"],
    ["events", insertEventRow, "me"],
    ["drafts", insertDraftRow, "me"],
    ["training_plans", insertTrainingPlanRow, "me"],
    ["training_plan_weeks", insertTrainingPlanWeekRow, "me"],
    ["profile", insertProfileRow, null],
    ["reminders", insertReminderRow, null],
    ["daily_targets", insertDailyTargetRow, null],
    ["deficit_phases", insertDeficitPhaseRow, null],
  ])("in %s it keeps its owner, if it names one or none", async (table, insertRow, ownerOfNew) => {
    await fillTables(db);
    const row = { ...(await db.first<object>(`SELECT * FROM ${table}`)), user_id: undefined };
    const ownerOf = async (given: object) => {
      await db.exec(`DELETE FROM ${table}`);
      await insertRow(db, { ...row, ...given } as never);
      return (await db.first<{ user_id: string | null }>(`SELECT user_id FROM ${table}`))?.user_id;
    };
    expect(await ownerOf({})).toBe(ownerOfNew);
    expect(await ownerOf({ user_id: "other" })).toBe("other");
    expect(await ownerOf({ user_id: null })).toBeNull();
  });
});

test("many rows take few statements, none with more values than SQLite is sure to accept", async () => {
  const run = jest.spyOn(db, "run");
  const rows = Array.from({ length: 42 }, (_, n) => entry({ id: `${n}` }));
  await insertEntryRows(db, []);
  await insertEntryRows(db, rows);
  expect(run.mock.calls.map(([, values]) => values?.length)).toEqual([41 * 24, 24]);
  expect(await db.first("SELECT count(*) AS n, max(rowid) AS last FROM entries")).toEqual({
    n: 42,
    last: 42,
  });
});

describe("a row whose id is taken", () => {
  const stored = { updated_at: "2026-03-05T09:00:00.000Z", logged_at: "logged", food_name: "old" };
  const incoming = { logged_at: null, food_name: "new" };
  const kept = { name: "old", logged_at: "logged", isDeleted: 0 };

  test.each<[ConflictMode, string, boolean, object]>([
    ["ignore", "2026-03-06T00:00:00.000Z", false, kept],
    ["replace", "2026-03-04T00:00:00.000Z", true, { name: "new", logged_at: null, isDeleted: 0 }],
    ["replaceIfNewer", "2026-03-05T09:00:00.000Z", false, kept],
    ["replaceIfNewer", "2026-03-05T09:00:00.001Z", false, { ...kept, name: "new" }],
    ["replaceIfNewer", "2026-03-05T09:00:00.001Z", true, { ...kept, name: "new" }],
  ])(
    "%s, changed at %s, stored one deleted: %s",
    async (onConflict, updated_at, isDeleted, left) => {
      await insertEntryRow(db, entry(stored));
      if (isDeleted) await db.run("UPDATE entries SET deleted_at = updated_at");
      const { changes } = await insertEntryRow(db, entry({ ...incoming, updated_at }), {
        onConflict,
      });

      expect(changes).toBe(left === kept ? 0 : 1);
      expect(
        await db.all(
          "SELECT food_name AS name, logged_at, deleted_at IS NOT NULL AS isDeleted FROM entries",
        ),
      ).toEqual([left]);
    },
  );

  test("fails without a mode, and one that lacks a value fails in every mode", async () => {
    await insertEntryRow(db, entry());
    await expect(insertEntryRow(db, entry())).rejects.toThrow(/UNIQUE/);
    const nameless = { ...entry({ id: "other" }), food_name: undefined } as never;
    for (const onConflict of ["ignore", "replace", "replaceIfNewer"] as const) {
      await expect(insertEntryRow(db, nameless, { onConflict })).rejects.toThrow(/NOT NULL/);
    }
  });

  test("takes the ingredients with it when a dish is replaced", async () => {
    const dish = { id: "soup", name: "Soup", created_at: "then" };
    await insertDishRow(db, dish);
    await insertDishIngredientRow(db, {
      id: "soup-ing-0",
      dish_id: "soup",
      food_name: "Leek",
      weight: 100,
      kcal_per_100: 61,
      sort_order: 0,
    });
    await insertDishRow(db, dish, { onConflict: "replaceIfNewer" });
    expect(await db.all("SELECT id FROM dish_ingredients")).toHaveLength(1);
    await insertDishRow(db, dish, { onConflict: "replace" });
    expect(await db.all("SELECT id FROM dish_ingredients")).toEqual([]);
  });
});

test.each([
  ["seed", null, "user", "user"],
  ["community", null, "scan", "scan"],
  ["seed", "deleted", "user", "seed"],
  ["seed", null, "community", "seed"],
  ["user", null, "user", "user"],
] as const)(
  "a stored %s food (%s) and an older %s one leave a %s one",
  async (...[source, deletedAt, incoming, left]) => {
    const food = { id: "a", name: "Oats", kcal_per_100: 370, created_at: "then" };
    await insertFoodLibraryRow(db, { ...food, source, updated_at: "2026-03-05" });
    await db.run("UPDATE food_library SET deleted_at = ?", [deletedAt]);
    const older = { ...food, name: "My oats", source: incoming, updated_at: "2020-01-01" };
    await insertFoodLibraryRow(db, older, { onConflict: "replaceIfNewer" });
    expect(await db.first("SELECT source, name FROM food_library")).toEqual({
      source: left,
      name: source === left ? "Oats" : "My oats",
    });
  },
);

const marathon = { source: "intervals", distance_m: 42195, long_event: true } as const;

test.each<[string, Partial<Row<typeof insertEventRow>>, string, number, number]>([
  ["a platform race from before the tiers", marathon, "long", 1, 1],
  ["one by bike, whose length the flag hid", { ...marathon, sport: "Ride" }, "medium", 0, 1],
  ["one whose flag was cleared by hand", { ...marathon, long_event: false }, "short", 0, 1],
  ["one whose tier is empty", { ...marathon, sport: "Ride", fuel_tier: null }, "long", 1, 1],
  ["a planned session", { ...marathon, kind: "session", sport: "Ride" }, "long", 1, 0],
  ["a race of the user's own", { long_event: true, fuel_tier: "medium" }, "medium", 0, 0],
  ["one that is not to be fuelled", { ...marathon, fuel_plan: false }, "long", 1, 0],
])("the fuelling of %s", async (_, event, tier, long, plan) => {
  await insertEventRow(db, { id: "a", name: "Race", date: "2026-03-05", ...event });
  expect(
    await db.first("SELECT fuel_tier AS tier, long_event AS long, fuel_plan AS plan FROM events"),
  ).toEqual({ tier, long, plan });
});

test.each<[object, object]>([
  [{}, { breaks: 1, custom: 0, tier: "short" }],
  [{ pre_event_long_event: true }, { breaks: 1, custom: 0, tier: "long" }],
  [
    { pre_event_long_event: true, pre_event_tier: null, cut_breaks_enabled: false },
    { breaks: 0, custom: 0, tier: null },
  ],
  [
    { pre_event_tier: "ultra", protein_multiplier_is_custom: true },
    { breaks: 1, custom: 1, tier: "ultra" },
  ],
])("a profile with %j", async (profile, stored) => {
  await insertProfileRow(db, profile);
  expect(
    await db.first(
      `SELECT cut_breaks_enabled AS breaks, protein_multiplier_is_custom AS custom,
         pre_event_tier AS tier FROM profile WHERE id = 1`,
    ),
  ).toEqual(stored);
});

test("the keys of a profile are stored encrypted", async () => {
  await insertProfileRow(db, { intervals_icu_api_key: "icu key", gemini_api_key: null });
  const stored = await db.first<{ icu: string; gemini: null }>(
    "SELECT intervals_icu_api_key AS icu, gemini_api_key AS gemini FROM profile",
  );
  expect(isEncryptedKey(stored?.icu ?? null)).toBe(true);
  expect(await decryptKey(stored?.icu ?? null)).toBe("icu key");
  expect(stored?.gemini).toBeNull();
});
