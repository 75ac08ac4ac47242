import { copyFileSync, mkdtempSync, readdirSync, readFileSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import SqliteFile from "better-sqlite3";
import { resetLog } from "@/db/allData/resetApp";
import { firstLayout, layoutBeforeFuelPlans } from "@/db/testing/oldLayouts";
import type { Database } from "@/platform/database/database.types";
import { openTestDatabase } from "@/platform/database/openTestDatabase";
import { decryptKey, encryptKey, isEncryptedKey } from "@/platform/storage/keyCipher";
import { keyValueStorage } from "@/platform/storage/keyValueStorage";
import { secureStorage } from "@/platform/storage/secureStorage";
import { shiftDay, todayISO } from "@/values/dates";
import { migrateDbIfNeeded } from "./migrateDbIfNeeded";

const today = todayISO();
const isoTime = expect.stringMatching(/^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d\.\d{3}Z$/);

// Some steps fail on purpose, of which the log tells.
beforeEach(() => void jest.spyOn(console, "warn").mockImplementation());

/** Opens a new file, or one that holds what the SQL puts there. */
async function open(sql = "") {
  const db = openTestDatabase();
  await db.exec(sql);
  await migrateDbIfNeeded(db);
  return db;
}

/** Changes an up-to-date file and opens it again. */
async function reopen(sql: string) {
  const db = await open();
  await db.exec(sql);
  await migrateDbIfNeeded(db);
  return db;
}

/** The same, as if an older version had made the change. */
const upgrade = (sql: string) => reopen(`PRAGMA user_version = 0; ${sql}`);

const column = async (db: Database, sql: string) =>
  (await db.all<object>(sql)).map((row) => Object.values(row)[0]);

describe("the layout", () => {
  async function layoutOf(db: Database) {
    const columns = await db.all(
      `SELECT t.name AS "table", c.name, c.type, c."notnull", c.dflt_value, c.pk
       FROM sqlite_master t, pragma_table_info(t.name) c WHERE t.type = 'table' ORDER BY 1, 2`,
    );
    const indexes = await db.all(
      "SELECT name, tbl_name, sql FROM sqlite_master WHERE type = 'index' ORDER BY 1",
    );
    return { columns, indexes };
  }

  test.each([
    ["first", firstLayout],
    ["one before fuel plans", layoutBeforeFuelPlans],
    ["one between these", `${firstLayout} ${layoutBeforeFuelPlans}`],
  ])("a file of the %s layout gets that of a new one", async (_, old) => {
    expect(await layoutOf(await open(old))).toEqual(await layoutOf(await open()));
  });

  test.each([
    [
      "an ingredient without a dish",
      "INSERT INTO dish_ingredients (id, dish_id, food_name, weight, kcal_per_100) VALUES ('a', 'none', 'Leek', 1, 1)",
    ],
    [
      "a second target for a deleted one's date",
      "INSERT INTO daily_targets (id, date, kcal_target, deleted_at) VALUES ('a', '2025-01-01', 1, 'then'), ('b', '2025-01-01', 1, NULL)",
    ],
    [
      "two events with one platform id",
      "INSERT INTO events (id, intervals_id, name, date) VALUES ('a', '1', 'Race', '2025-01-01'), ('b', '1', 'Race', '2025-01-01')",
    ],
  ])("%s is refused", async (_, sql) => {
    const db = await open();
    await expect(db.exec(sql)).rejects.toThrow(/constraint failed/);
  });

  test("rebuilt tables keep their rows and take what they refused before", async () => {
    const db = await open(layoutBeforeFuelPlans);
    await db.exec(`
      INSERT INTO drafts (id, kind, payload, created_at) VALUES ('log', 'log-dish', '{}', 'now');
      INSERT INTO training_plans (id, target_kind, level, start_date) VALUES ('free', 'text', '', '');
    `);
    expect(await column(db, "SELECT id FROM drafts")).toEqual(["draft", "log"]);
    expect(await db.all("SELECT id, hours_per_week AS hours FROM training_plans")).toEqual([
      { id: "plan", hours: 6 },
      { id: "free", hours: null },
    ]);
  });

  test("drafts left in a half-made copy come back", async () => {
    const db = await reopen(`
      INSERT INTO drafts (id, kind, payload, created_at) VALUES ('both', 'dish', 'new', 'now');
      CREATE TABLE drafts_new AS SELECT * FROM drafts;
      UPDATE drafts_new SET payload = 'old';
      INSERT INTO drafts_new (id, kind, payload, created_at) VALUES ('left', 'dish', 'old', 'now');
    `);
    expect(await column(db, "SELECT id || ' ' || payload FROM drafts")).toEqual([
      "both new",
      "left old",
    ]);
    expect(await db.first("SELECT 1 FROM sqlite_master WHERE name = 'drafts_new'")).toBeNull();
  });
});

test.each([
  ["new", ""],
  ["old", `${firstLayout} ${layoutBeforeFuelPlans}`],
])("a file that was %s is only read when it is opened again", async (_, sql) => {
  const db = await open(sql);
  const trace = () =>
    db.first("SELECT total_changes() AS writes, schema_version FROM pragma_schema_version");
  const before = await trace();
  await migrateDbIfNeeded(db);
  expect(await trace()).toEqual(before);
});

test("a file that lacks nothing opens on a full disk, where no step can be ticked off", async () => {
  const db = await open();
  await db.exec("PRAGMA user_version = 0");
  jest.spyOn(db, "exec").mockRejectedValue(new Error("disk full"));
  await expect(migrateDbIfNeeded(db)).resolves.toBeUndefined();
});

test("rows get the time of their last change in the form that is compared", async () => {
  const db = await open(firstLayout);
  await db.exec(`
    PRAGMA user_version = 0;
    UPDATE dishes SET updated_at = '2024-05-04 11:22:33.5';
    INSERT INTO drafts (id, kind, payload, created_at, updated_at)
      VALUES ('draft', 'dish', '{}', 'then', '2025-01-01 01:02:03');
  `);
  await migrateDbIfNeeded(db);
  const times = `SELECT updated_at FROM entries UNION ALL SELECT updated_at FROM profile UNION ALL
    SELECT updated_at FROM dishes UNION ALL SELECT updated_at FROM drafts`;
  expect(await column(db, times)).toEqual([
    "2024-05-01T10:00:00.000Z",
    isoTime,
    "2024-05-02T09:30:00.000Z",
    "2024-05-04 11:22:33.5",
    "2025-01-01T01:02:03.000Z",
  ]);
});

test("the ingredients of deleted dishes go", async () => {
  const db = await upgrade(`
    INSERT INTO dishes (id, name, created_at, deleted_at)
      VALUES ('gone', 'Soup', '', 'then'), ('kept', 'Stew', '', NULL);
    INSERT INTO dish_ingredients (id, dish_id, food_name, weight, kcal_per_100, deleted_at, updated_at)
      VALUES ('gone-ing-0', 'gone', 'Leek', 1, 1, NULL, 'then'),
        ('gone-ing-1', 'gone', 'Leek', 1, 1, 'then', 'then'),
        ('kept-ing-0', 'kept', 'Leek', 1, 1, NULL, 'then');
  `);
  const deleted = await db.all<{ id: string; deleted_at: string; updated_at: string }>(
    "SELECT id, deleted_at, updated_at FROM dish_ingredients WHERE deleted_at IS NOT NULL",
  );
  expect(deleted).toEqual([
    { id: "gone-ing-0", deleted_at: isoTime, updated_at: isoTime },
    { id: "gone-ing-1", deleted_at: "then", updated_at: "then" },
  ]);
  expect(deleted[0]?.deleted_at).toBe(deleted[0]?.updated_at);
});

test("the dish basket of old is emptied at every start", async () => {
  const db = await reopen(`
    INSERT INTO basket_items (id, basket_type, food_name, quantity, kcal, created_at)
      VALUES ('old', 'dish', 'Leek', 1, 1, ''), ('item', 'simulation', 'Leek', 1, 1, '')`);
  expect(await column(db, "SELECT id FROM basket_items")).toEqual(["item"]);
});

test("races to come from the training platform get a fuel plan at the upgrade, and only then", async () => {
  const db = await open(`${layoutBeforeFuelPlans}
    INSERT INTO events (id, source, kind, date, distance_m, long_event, name, updated_at) VALUES
      ('marathon', 'intervals', 'event', '${today}', 42195, 1, '', 'old'),
      ('flagged by hand', 'intervals', 'event', '${today}', 10000, 1, '', 'old'),
      ('past', 'intervals', 'event', '${shiftDay(today, -1)}', 42195, 1, '', 'old'),
      ('session', 'intervals', 'session', '${today}', NULL, 0, '', 'old'),
      ('manual', 'manual', 'event', '${today}', 80000, 0, '', 'old');
  `);
  const plans = () =>
    db.all("SELECT id, fuel_plan AS plan, fuel_tier AS tier, long_event AS long FROM events");
  expect(await plans()).toEqual([
    { id: "marathon", plan: 1, tier: "long", long: 1 },
    { id: "flagged by hand", plan: 1, tier: "long", long: 1 },
    { id: "past", plan: 0, tier: "long", long: 1 },
    { id: "session", plan: 0, tier: "short", long: 0 },
    { id: "manual", plan: 0, tier: "short", long: 0 },
  ]);
  expect(await column(db, "SELECT id FROM events WHERE updated_at = 'old'")).toHaveLength(3);

  await db.exec("UPDATE events SET fuel_plan = 0");
  await migrateDbIfNeeded(db);
  expect(await column(db, "SELECT id FROM events WHERE fuel_plan = 1")).toEqual([]);
});

test("a session marked done by a version without entries for it gets one, but only at the upgrade", async () => {
  const db = await upgrade(`INSERT INTO events (id, kind, name, date, event_json)
    VALUES ('run', 'session', 'Run', '2025-01-01', '{"manualDone":true}')`);
  expect(await column(db, "SELECT id FROM entries")).toEqual(["session-done:run"]);
  await resetLog(db);
  await migrateDbIfNeeded(db);
  expect(await column(db, "SELECT id FROM entries")).toEqual([]);
});

describe("meal tags", () => {
  test("a new file has the built-in ones, older than any change on another phone", async () => {
    const db = await open();
    expect(await db.all("SELECT id, sort_order, updated_at FROM meal_tags")).toEqual(
      ["breakfast", "lunch", "dinner", "snack", "dessert"].map((name, position) => ({
        id: `default-${name}`,
        sort_order: position,
        updated_at: "1970-01-01T00:00:00.000Z",
      })),
    );
  });

  test.each([
    ["deleted by the user stay deleted", "UPDATE meal_tags SET deleted_at = 'then'", 0],
    ["removed for good come back", "DELETE FROM meal_tags", 5],
  ])("tags %s", async (_, sql, count) => {
    const db = await reopen(sql);
    expect(await column(db, "SELECT id FROM meal_tags WHERE deleted_at IS NULL")).toHaveLength(
      count,
    );
  });
});

describe("reminders kept outside the database", () => {
  const key = "reminder-storage";
  const old = (id: string, enabled: boolean) => ({ id, label: id, hour: 8, minute: 5, enabled });

  test("move in, beside those that are there", async () => {
    const reminders = [old("known", true), old("off", false)];
    await keyValueStorage.set(key, JSON.stringify({ state: { reminders } }));
    const db = await open(
      `CREATE TABLE reminders (id TEXT PRIMARY KEY NOT NULL, label TEXT NOT NULL,
         hour INTEGER NOT NULL, minute INTEGER NOT NULL, enabled INTEGER NOT NULL DEFAULT 1);
       INSERT INTO reminders VALUES ('known', 'mine', 9, 0, 1)`,
    );
    expect(await db.all("SELECT id, label, hour, enabled FROM reminders")).toEqual([
      { id: "known", label: "mine", hour: 9, enabled: 1 },
      { id: "off", label: "off", hour: 8, enabled: 0 },
    ]);
    expect(await keyValueStorage.get(key)).toBeNull();
  });

  test.each([
    ["text that is not JSON", "{"],
    ["one without a time", JSON.stringify({ state: { reminders: [old("a", true), { id: "b" }] } })],
  ])("%s stays where it is", async (_, text) => {
    await keyValueStorage.set(key, text);
    const db = await open();
    expect(await column(db, "SELECT id FROM reminders")).toEqual([]);
    expect(await keyValueStorage.get(key)).toBe(text);
    await keyValueStorage.remove(key);
  });
});

describe("the user's keys", () => {
  const provider = (type: string, isDefault: number) =>
    `INSERT INTO ai_providers (id, type, label, api_key, is_default, created_at)
     VALUES ('${type}', '${type}', '', 'other key', ${isDefault}, '');`;
  const profileKey = "INSERT INTO profile (gemini_api_key) VALUES ('gemini key');";
  const gemini = "SELECT api_key AS key, is_default FROM ai_providers WHERE label = 'Gemini'";

  // Comes first: later ones find the device key in memory.
  test("plain ones are encrypted, and moved, as soon as there is a device key", async () => {
    const locked = jest.spyOn(secureStorage, "get").mockRejectedValue(new Error("locked"));
    const db = await upgrade(`
      INSERT INTO profile (intervals_icu_api_key, gemini_api_key) VALUES ('icu key', 'gemini key');
      ${provider("openai", 1)}
    `);
    const keys = `SELECT intervals_icu_api_key FROM profile UNION ALL
      SELECT gemini_api_key FROM profile UNION ALL SELECT api_key FROM ai_providers`;
    expect(await column(db, keys)).toEqual(["icu key", "gemini key", "other key"]);

    locked.mockRestore();
    await migrateDbIfNeeded(db);
    const stored = (await column(db, keys)) as (string | null)[];
    expect(stored.map(isEncryptedKey)).toEqual([true, false, true, true]);
    expect(await Promise.all(stored.map(decryptKey))).toEqual([
      "icu key",
      null,
      "other key",
      "gemini key",
    ]);
  });

  test.each([
    ["the default provider when there is none", provider("openai", 0), 1],
    ["a further provider beside the default one", provider("openai", 1), 0],
  ])("one in the profile becomes %s", async (_, sql, isDefault) => {
    const db = await upgrade(profileKey + sql);
    const moved = await db.first<{ key: string }>(gemini);
    expect(moved).toEqual({ key: expect.any(String), is_default: isDefault });
    expect(isEncryptedKey(moved?.key ?? null)).toBe(true);
    expect(await decryptKey(moved?.key ?? null)).toBe("gemini key");
    expect(await column(db, "SELECT gemini_api_key FROM profile")).toEqual([null]);

    await db.exec("DELETE FROM ai_providers");
    await migrateDbIfNeeded(db);
    expect(await db.first(gemini)).toBeNull();
  });

  test("no copy of a plain one stays readable in the file or in its log", async () => {
    const folder = mkdtempSync(join(tmpdir(), "keys-"));
    const holdingKeys = () =>
      readdirSync(folder).filter((name) => readFileSync(join(folder, name)).includes("plain key"));
    const older = new SqliteFile(join(folder, "older"));
    older.exec(`
      PRAGMA journal_mode = WAL;
      CREATE TABLE profile (id INTEGER PRIMARY KEY, gemini_api_key TEXT);
      CREATE TABLE freed AS SELECT 'plain key' || hex(zeroblob(900)) FROM pragma_function_list;
      DROP TABLE freed;
      PRAGMA wal_checkpoint;
      INSERT INTO profile VALUES (1, 'plain key');
    `);
    // As a phone leaves them that stops the app.
    copyFileSync(join(folder, "older"), join(folder, "log.db"));
    copyFileSync(join(folder, "older-wal"), join(folder, "log.db-wal"));
    older.close();
    rmSync(join(folder, "older"));
    expect(holdingKeys()).toEqual(["log.db", "log.db-wal"]);

    const db = openTestDatabase(join(folder, "log.db"));
    await migrateDbIfNeeded(db);
    expect(holdingKeys()).toEqual([]);
    await db.close();
    expect(holdingKeys()).toEqual([]);
    rmSync(folder, { recursive: true });
  });

  test("one in the profile stays beside a provider of its kind, or when it cannot be read", async () => {
    const beside = await upgrade(profileKey + provider("gemini", 1));
    const foreign = `${await encryptKey("gemini key")}00`;
    const unreadable = await reopen(`INSERT INTO profile (gemini_api_key) VALUES ('${foreign}')`);
    for (const db of [beside, unreadable]) {
      expect(await db.first(gemini)).toBeNull();
      expect(await column(db, "SELECT gemini_api_key FROM profile")).not.toEqual([null]);
    }
  });
});
