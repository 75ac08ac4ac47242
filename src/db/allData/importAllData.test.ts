import { insertEntryRows } from "@/db/rows/insertRows";
import { updateRow } from "@/db/rows/updateRow";
import { tableColumns } from "@/db/schema";
import { fillTables, findLosses } from "@/db/testing/fillTables";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { migrateDbIfNeeded } from "@/db/upgrade/migrateDbIfNeeded";
import type { Database } from "@/platform/database/database.types";
import { openTestDatabase } from "@/platform/database/openTestDatabase";
import { BACKUP_CATEGORIES, type DataCategory } from "@/records/dataCategories";
import { todayISO } from "@/values/dates";
import { reconcileIntervalsSessions } from "../calendar/reconcileIntervalsSessions";
import { claimOrphanedRows } from "../sync/syncedRows";
import { getPhases } from "../tables/deficitPhases";
import { incrementEntryPieces } from "../tables/entries";
import { type DataExport, exportAllData } from "./exportAllData";
import { importAllData } from "./importAllData";

let db: Database;
beforeEach(async () => {
  db = openTestDatabase();
  await migrateDbIfNeeded(db);
  await fillTables(db);
});

const column = async (sql: string) =>
  (await db.all<object>(sql)).map((row) => Object.values(row)[0]);

const losses: [DataCategory, string[]][] = [
  ["log", ["entries", "daily_targets", "weight_entries", "meal_tags", "basket_items"]],
  ["archive", []],
  ["profile", ["profile", "note", "deficit_phases"]],
  ["dishes", ["dishes", "dish_ingredients", "new dish", "edited dish", "logged dish"]],
  ["foods", ["food_library", "new entry", "edited entry"]],
  ["events", ["events"]],
  ["trainingPlans", ["training_plans", "training_plan_weeks"]],
  ["mealReminders", ["reminders"]],
  ["theme", []],
];

test.each(losses)("%s from an empty backup", async (category, expected) => {
  const nothing = await exportAllData(await openAppDatabase());
  const lost = await findLosses(db, () => importAllData(db, nothing, [category]));
  expect(lost).toEqual(new Set(expected));
});

test.each(Object.keys(tableColumns))("a backup without %s takes none away", async (table) => {
  const data = { ...(await exportAllData(db)), [table]: undefined };
  const restore = () => importAllData(db, data, BACKUP_CATEGORIES).catch(() => undefined);
  expect(await findLosses(db, restore)).toEqual(new Set());
});

test("another phone gets back all that was exported but the keys, as nobody's", async () => {
  await db.exec("UPDATE profile SET intervals_icu_api_key = NULL");
  const expected = await exportAllData(db);
  await db.exec("UPDATE profile SET intervals_icu_api_key = 'icu key'");
  await claimOrphanedRows(db, "account");
  await db.exec(`
    INSERT INTO food_library (id, name, kcal_per_100, source, created_at)
      VALUES ('community:oats', 'Oats', 370, 'community', '');
    INSERT INTO entries (id, food_name, date, kcal, deleted_at) VALUES ('gone', 'Rice', '', 1, '');
  `);
  const data = await exportAllData(db);

  db = openTestDatabase();
  await migrateDbIfNeeded(db);
  await db.exec(`
    INSERT INTO food_library (id, name, kcal_per_100, source, created_at)
      VALUES ('seed:rice', 'Rice', 130, 'seed', ''), ('seed:oats', 'Oats', 370, 'seed', '');
  `);
  // The log must come before the drafts, whatever the order here.
  const categories = losses.map(([category]) => category).reverse();
  await importAllData(db, data, categories);
  const { reminders, ...rest } = await exportAllData(db);
  expect({ ...rest, reminders: reminders.filter(({ kind }) => !kind) }).toEqual(expected);
  expect(await column("SELECT id FROM food_library ORDER BY id")).toEqual([
    "seed:oats",
    "seed:rice",
  ]);
});

test("what lost its dish or its entry is left out", async () => {
  const data = await exportAllData(db);
  await importAllData(db, { ...data, dishes: [], entries: [] }, ["log", "dishes", "foods"]);
  expect(await column("SELECT id FROM dish_ingredients")).toEqual([]);
  expect(await column("SELECT id FROM drafts")).toEqual(["new dish", "new entry"]);
});

test("a day that is in the archive stays as it is, and of two sums that of more food comes", async () => {
  const { entries_archive } = await exportAllData(db);
  const [day] = entries_archive;
  if (!day) throw new Error("no day");
  const days = [
    { ...day, kcal: 1 },
    { ...day, date: "2024-03-06", kcal: 2, entry_count: 1 },
    { ...day, date: "2024-03-06", kcal: 3, entry_count: 2 },
  ];
  await importAllData(db, { entries_archive: days }, ["archive"]);
  expect(await column("SELECT kcal FROM entries_archive")).toEqual([day.kcal, 3]);
});

test.each<[string, string, number | null, string[]]>([
  ["begins its cut", "DELETE FROM deficit_phases", 400, ["today– 400"]],
  ["changes the one that runs", "", 400, ["2025-03-01–today 300", "today– 400"]],
  ["ends it without a deficit", "", null, ["2025-03-01–today 300"]],
  [
    "follows one that is over",
    "UPDATE deficit_phases SET end_date = '2025-03-04'",
    300,
    ["2025-03-01–2025-03-04 300", "today– 300"],
  ],
])("a profile from before there were phases %s", async (_, past, deficit_kcal, expected) => {
  const { profile } = await exportAllData(db);
  if (!profile) throw new Error("no profile");
  await db.exec(past);
  await importAllData(db, { profile: { ...profile, deficit_kcal } }, ["profile"]);
  const phases = (await getPhases(db)).map(
    ({ start_date, end_date, kcal }) => `${start_date}–${end_date ?? ""} ${kcal}`,
  );
  expect(phases.map((phase) => phase.replaceAll(todayISO(), "today"))).toEqual(expected);
});

test("a backup leaves the keys of the phone, even one that cannot be read, whatever keys it brings", async () => {
  jest.spyOn(console, "warn").mockImplementation();
  const { profile } = await exportAllData(db);
  if (!profile) throw new Error("no profile");
  await db.exec(
    "UPDATE profile SET intervals_icu_api_key = 'sealed:1', gemini_api_key = 'sealed:2'",
  );
  const restore = async (changes: Partial<typeof profile>) => {
    await importAllData(db, { profile: { ...profile, ...changes } }, ["profile"]);
    return db.first(
      `SELECT age, intervals_icu_api_key AS icu, intervals_icu_athlete_id AS athlete,
         gemini_api_key AS gemini FROM profile`,
    );
  };
  const kept = { icu: "sealed:1", athlete: "i7", gemini: "sealed:2" };
  const ofAnother = { age: 40, intervals_icu_athlete_id: "i8" };
  for (const key of [null, "given"]) {
    const keys = { intervals_icu_api_key: key, gemini_api_key: key };
    expect(await restore({ ...ofAnother, ...keys })).toEqual({ age: 40, ...kept });
  }
});

test("a backup of an older version has less in its rows, and times and flags of another form", async () => {
  const older = JSON.parse(`{
    "entries": [{ "id": "rice", "food_name": "Rice", "date": "2024-03-05", "quantity": 100,
      "kcal": 130, "updated_at": "2024-03-05 09:07:00" }],
    "profile": { "weight_kg": 70, "pre_event_tier": null, "recovery_mode_active": true },
    "events": [{ "id": "run", "kind": "session", "name": "Run", "date": "2024-03-05",
      "is_race": false, "event_json": "{\\"manualDone\\":true}" }],
    "reminders": [{ "id": "nudge", "label": "", "hour": 9, "minute": 0, "kind": "cut_nudge",
      "enabled": true }]
  }`);
  await importAllData(db, older, BACKUP_CATEGORIES);
  const restored = await exportAllData(db);
  expect(restored.entries).toMatchObject([
    { entry_type: "food", source: "manual", updated_at: "2024-03-05T09:07:00.000Z" },
    { id: "session-done:run" },
  ]);
  expect(restored.profile).toMatchObject({ pre_event_tier: "short", recovery_mode_active: true });
  expect(restored.reminders).toMatchObject([{ enabled: 1 }, { id: "internal-cut-nudge" }]);
});

test("the activity of a done session comes with the session, not with another part", async () => {
  const done = '{"manualDone":true}';
  await db.run("UPDATE events SET kind = 'session', event_json = ?", [done]);
  const data = await exportAllData(db);
  await importAllData(db, data, ["log", "profile"]);
  expect(await column("SELECT id FROM entries")).toEqual(["entry"]);
  await importAllData(db, data, ["events"]);
  expect(await column("SELECT id FROM entries")).toEqual(["entry", "session-done:event"]);
});

test("done sessions stay although the calendar of intervals.icu lacks their workouts", async () => {
  const today = todayISO();
  await db.run(
    "UPDATE events SET kind = 'session', source = 'intervals', date = ?, event_json = ?",
    [today, '{"manualDone":true}'],
  );
  const { events } = await exportAllData(db);
  await importAllData(db, { events }, ["events"]);
  await reconcileIntervalsSessions(db, [], today);
  expect(await column("SELECT id FROM events WHERE deleted_at IS NULL")).toEqual(["event"]);
});

test("own reminders come switched off, those of other plans not at all, and a cut nudge always", async () => {
  const { reminders } = await exportAllData(db);
  const [own] = reminders;
  if (!own) throw new Error("no reminder");
  const ofPlan = { ...own, kind: "training_plan" } as const;
  const imported = [
    { ...own, id: "own", enabled: 1 },
    { ...ofPlan, id: "training-plan-plan", enabled: 1 },
    { ...ofPlan, id: "training-plan-gone", enabled: 1 },
  ];
  await importAllData(db, { reminders: imported }, ["mealReminders"]);
  expect(await db.all("SELECT id, enabled FROM reminders ORDER BY rowid")).toEqual([
    { id: "own", enabled: 0 },
    { id: "training-plan-plan", enabled: 1 },
    { id: "internal-cut-nudge", enabled: 1 },
  ]);
});

test("a backup brings back food with immense numbers", async () => {
  const crumb = { food_name: "Crumb", date: todayISO(), quantity: 1, entry_type: "food" } as const;
  const rows = [
    { id: "pieces", kcal: 1, pieces: 1e300 },
    { id: "energy", kcal: 1e300 },
  ];
  await insertEntryRows(
    db,
    rows.map((row) => ({ ...crumb, ...row, source: "manual" })),
  );
  await updateRow(db, "entries", "pieces", { quantity: Number.POSITIVE_INFINITY });
  await incrementEntryPieces(db, "energy");
  // Older versions have stored any number.
  await db.exec("UPDATE entries SET kcal = 1e308, fat_g = 1e308 WHERE id = 'entry'");
  const file = JSON.stringify(await exportAllData(db));
  await importAllData(db, JSON.parse(file), ["log"]);
  expect(await column("SELECT id FROM entries ORDER BY id")).toEqual(["energy", "entry", "pieces"]);
  expect(await column("SELECT sum(kcal + fat_g) < 1e100 FROM entries")).toEqual([1]);
});

test.each<[string, (backup: DataExport) => object]>([
  ["an id twice", ({ events }) => ({ events: [...events, ...events] })],
  ["an event without an id", () => ({ events: [{ name: "Race", date: "2025-05-05" }] })],
  ["no list of entries", () => ({ entries: {} })],
  ["a draft of an unknown kind", ({ drafts: [draft] }) => ({ drafts: [{ ...draft, kind: "?" }] })],
  ["a text as profile", () => ({ profile: "me" })],
  ["a list as note", () => ({ note: [] })],
  ["a word as weight", ({ profile }) => ({ profile: { ...profile, weight_kg: "heavy" } })],
  [
    "a day that never was",
    ({ entries: [entry] }) => ({ entries: [{ ...entry, date: "2025-02-30" }] }),
  ],
])("a backup with %s changes nothing", async (_, damage) => {
  const before = await exportAllData(db);
  const backup = { ...before, ...damage(before) };
  await expect(importAllData(db, backup, BACKUP_CATEGORIES)).rejects.toThrow();
  expect(await exportAllData(db)).toEqual(before);
});
