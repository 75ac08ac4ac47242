import { insertDraftRows, insertEntriesArchiveRows } from "@/db/rows/insertRows";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import type { Database } from "@/platform/database/database.types";
import { addEntry } from "../testing/addEntry";
import { type ArchiveOptions, isClockSuspect, runArchive } from "./entriesArchive";

const today = "2024-03-20";

let db: Database;
beforeEach(async () => {
  db = await openAppDatabase();
  jest.useFakeTimers({ now: new Date("2024-03-20T08:00:00Z") });
});

const run = (options: Partial<ArchiveOptions> = {}) =>
  runArchive(db, { lastArchivedDate: null, hasSafetyNet: true, lastSyncAt: null, ...options });

const idsIn = async (table: "entries" | "drafts") =>
  (await db.all<{ id: string }>(`SELECT id FROM ${table} ORDER BY rowid`)).map((row) => row.id);

const archivedKcal = () => db.all("SELECT date, kcal FROM entries_archive");

const addOldFood = (id: string, user_id: string | null = null) =>
  addEntry(db, { id, user_id, date: "2024-03-05", kcal: 100.1, fat_g: 1, fiber_g: 2 });

test("old food gives way to its daily sums for each account", async () => {
  await addOldFood("a");
  await addOldFood("b");
  await addOldFood("c", "ola");
  await addEntry(db, { id: "recent", date: "2024-03-06" });
  await addEntry(db, { id: "run", date: "2024-03-05", entry_type: "activity" });
  await addEntry(db, { id: "deleted", date: "2024-03-05", deleted_at: "then" });
  await insertDraftRows(db, [
    { id: "old entry", kind: "entry", target_id: "a", payload: "{}" },
    { id: "recent entry", kind: "entry", target_id: "recent", payload: "{}" },
    { id: "new entry", kind: "entry", payload: "{}" },
    { id: "dish", kind: "dish", target_id: "a", payload: "{}" },
  ]);

  expect(await run({ lastArchivedDate: "2024-03-19", hasSafetyNet: false })).toEqual({
    status: "ran",
    archivedDay: today,
    archivedDays: 2,
    deletedEntries: 3,
  });
  expect(await db.all("SELECT * FROM entries_archive ORDER BY user_id")).toEqual([
    {
      user_id: "",
      date: "2024-03-05",
      kcal: 200.2,
      fat: 2,
      carbs: 0,
      protein: 0,
      fiber: 4,
      entry_count: 2,
      updated_at: "2024-03-20T08:00:00.000Z",
      deleted_at: null,
    },
    expect.objectContaining({ user_id: "ola", kcal: 100.1, entry_count: 1 }),
  ]);
  expect(await idsIn("entries")).toEqual(["recent", "run", "deleted"]);
  expect(await idsIn("drafts")).toEqual(["recent entry", "new entry", "dish"]);
});

test("a day that is already archived keeps its sums", async () => {
  const sums = { kcal: 2000, fat: 0, carbs: 0, protein: 0, entry_count: 9 };
  await insertEntriesArchiveRows(db, [{ date: "2024-03-05", ...sums }]);
  await addOldFood("a");
  expect(await run()).toMatchObject({ archivedDays: 0, deletedEntries: 1 });
  expect(await archivedKcal()).toEqual([{ date: "2024-03-05", kcal: 2000 }]);
});

test("a day on which nobody logged anything doesn't become one that counts", async () => {
  const autoMeal = { kcal: 200, source: "auto_buffer" } as const;
  await addEntry(db, { id: "alone", date: "2024-03-04", ...autoMeal });
  await addEntry(db, { id: "beside a meal", date: "2024-03-05", ...autoMeal });
  await addOldFood("a");
  expect(await run()).toMatchObject({ archivedDays: 1, deletedEntries: 2 });
  expect(await idsIn("entries")).toEqual(["alone"]);
  expect(await archivedKcal()).toEqual([{ date: "2024-03-05", kcal: 300.1 }]);
});

test("a day waits until the food that others logged for it has come in", async () => {
  await addOldFood("a");
  await run({ seenOn: "2024-03-19" });
  expect(await idsIn("entries")).toEqual(["a"]);
  await run({ seenOn: today });
  expect(await idsIn("entries")).toEqual([]);
});

test("a failure leaves the log as it was", async () => {
  await addOldFood("a");
  await db.exec(
    "CREATE TRIGGER full BEFORE DELETE ON entries BEGIN SELECT raise(ABORT, 'full'); END",
  );
  await expect(run()).rejects.toThrow("full");
  expect(await archivedKcal()).toEqual([]);
});

test.each<[string, Partial<ArchiveOptions>]>([
  ["same-day", { lastArchivedDate: today }],
  ["no-safety-net", { hasSafetyNet: false }],
  ["clock", { clockOffsetMs: -25 * 3_600_000 }],
  ["clock", { today: "2024-03-23" }],
])("%s is a reason to wait: %j", async (reason, options) => {
  await addOldFood("a");
  expect(await run(options)).toEqual({ status: "skipped", reason });
  expect(await idsIn("entries")).toEqual(["a"]);
});

test.each([
  ["2024-03-12", "2024-03-10", null, false],
  ["2024-03-13", "2024-03-10", null, true],
  ["2024-03-13", "2024-03-10", "2024-03-11", false],
  ["2024-04-10", "2024-03-10", "2024-04-10", true],
  ["2024-03-13", null, null, false],
])("on %s, last written %s and synced %s: suspect %s", (day, written, synced, isSuspect) => {
  const at = (date: string | null) => date && `${date}T23:30:00.000Z`;
  const times = { newestUpdatedAt: at(written), lastSyncAt: at(synced) };
  expect(isClockSuspect({ today: day, ...times })).toBe(isSuspect);
});
