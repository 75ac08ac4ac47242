import { tableColumns } from "@/db/schema";
import { fillTables, findLosses } from "@/db/testing/fillTables";
import { migrateDbIfNeeded } from "@/db/upgrade/migrateDbIfNeeded";
import type { Database } from "@/platform/database/database.types";
import { openTestDatabase } from "@/platform/database/openTestDatabase";
import { BACKUP_CATEGORIES } from "@/records/dataCategories";
import { DAY_MS } from "@/values/dates";
import { ensureInternalReminders } from "../tables/reminders";
import {
  claimOrphanedRows,
  purgeExpiredTombstones,
  touchCategoriesForFullSync,
} from "./syncedRows";

const syncedTables = Object.entries(tableColumns)
  .filter(([, columns]) => "deleted_at" in columns)
  .map(([table]) => table);

let db: Database;
beforeEach(async () => {
  db = openTestDatabase();
  await migrateDbIfNeeded(db);
  await fillTables(db);
});

async function tablesWith(where: string) {
  const tables = syncedTables.map(
    (table) => `SELECT '${table}' AS name WHERE EXISTS (SELECT 1 FROM ${table} WHERE ${where})`,
  );
  const found = await db.all<{ name: string }>(tables.join(" UNION ALL "));
  return new Set(found.map(({ name }) => name));
}

describe("old tombstones", () => {
  const purge = () => findLosses(db, () => purgeExpiredTombstones(db));

  async function deleteIn(tables: string[], daysAgo: number) {
    const time = new Date(Date.now() - daysAgo * DAY_MS).toISOString();
    for (const table of tables) await db.run(`UPDATE ${table} SET deleted_at = ?`, [time]);
  }

  test("go after 180 days", async () => {
    await deleteIn(syncedTables, 179);
    expect(await purge()).toEqual(new Set());
    await deleteIn(syncedTables, 181);
    await purge();
    const alwaysKept = ["profile", "note", "entries_archive"];
    const keptHere = ["food_library", "meal_tags", "deficit_phases"];
    expect(await tablesWith("true")).toEqual(new Set([...alwaysKept, ...keptHere]));
  });

  test("stay while they keep something away, or a plan shows them", async () => {
    await db.exec("UPDATE entries SET id = 'session-done:run'");
    await deleteIn(["entries", "food_library", "events", "deficit_phases", "meal_tags"], 999);
    // One of the tags is enough to tell that the user wants none.
    expect(await purge()).toEqual(new Set(["meal_tags"]));
    await migrateDbIfNeeded(db);
    expect(await db.all("SELECT 1 FROM meal_tags")).toHaveLength(1);

    await db.exec(`INSERT INTO deficit_phases (id, cut_id, kind, start_date)
      VALUES ('live', 'cut', 'deficit', '2025-03-01')`);
    expect(await purge()).toEqual(new Set(["deficit_phases"]));
  });
});

describe("a full sync", () => {
  const isTouched = "updated_at > '2025-04'";

  test("sends the live rows of the chosen parts", async () => {
    await db.exec("UPDATE dish_ingredients SET deleted_at = 'then'");
    await touchCategoriesForFullSync(db, ["dishes", "events", "theme"]);
    expect(await tablesWith(isTouched)).toEqual(new Set(["dishes", "events"]));
  });

  test("leaves out no table but the drafts", async () => {
    await touchCategoriesForFullSync(db, BACKUP_CATEGORIES);
    const expected = syncedTables.filter((table) => table !== "drafts");
    expect(await tablesWith(isTouched)).toEqual(new Set(expected));
  });

  test("leaves alone what every phone has", async () => {
    await db.exec("DELETE FROM reminders; UPDATE food_library SET source = 'seed'");
    await ensureInternalReminders(db);
    await touchCategoriesForFullSync(db, ["foods", "mealReminders"]);
    expect(await tablesWith(isTouched)).toEqual(new Set());
    await touchCategoriesForFullSync(db, ["log"]);
    const touchedTags = await db.all(`SELECT name FROM meal_tags WHERE ${isTouched}`);
    expect(touchedTags).toEqual([{ name: "Supper" }]);
  });
});

test("an account takes over what belongs to nobody, once", async () => {
  await db.exec(`
    UPDATE dishes SET user_id = 'other';
    INSERT INTO entries_archive (user_id, date) VALUES ('account', '2024-03-05');
    INSERT INTO entries_archive (date) VALUES ('2024-03-06');
  `);
  await claimOrphanedRows(db, "account");
  const others = await tablesWith("user_id IS NOT 'account'");
  expect(others).toEqual(new Set(["dishes", "entries_archive"]));
  expect(await db.all("SELECT user_id, date FROM entries_archive ORDER BY date, user_id")).toEqual([
    { user_id: "", date: "2024-03-05" },
    { user_id: "account", date: "2024-03-05" },
    { user_id: "account", date: "2024-03-06" },
  ]);

  const changes = () => db.first("SELECT total_changes() AS count");
  const before = await changes();
  await claimOrphanedRows(db, "account");
  expect(await changes()).toEqual(before);
});
