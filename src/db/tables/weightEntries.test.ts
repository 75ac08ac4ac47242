import { openAppDatabase } from "@/db/testing/openAppDatabase";
import type { Database } from "@/platform/database/database.types";
import {
  clearAllWeightEntries,
  deleteWeightEntry,
  getDeletedWeightEntries,
  getLatestWeightEntry,
  getWeightHistory,
  getWeightRange,
  insertWeightEntry,
  restoreWeightEntries,
  updateWeightEntry,
} from "./weightEntries";

let db: Database;
beforeEach(async () => {
  db = await openAppDatabase();
  expect(await getLatestWeightEntry(db)).toBeNull();
  await weigh("middle", "2026-03-02", 71.25);
  await weigh("newest", "2026-03-03", 70.9);
  await weigh("oldest", "2026-03-01", 72);
  await weigh("later that day", "2026-03-02", 71);
});

const unknownShares = { muscle_pct: null, fat_pct: null, visceral_fat_pct: null };
const weigh = (id: string, date: string, weight_kg: number) =>
  insertWeightEntry(db, { id, date, weight_kg, ...unknownShares });

const ids = (rows: { id: string }[]) => rows.map(({ id }) => id);

test("weights are listed by day, then in the order in which they came", async () => {
  expect(ids(await getWeightHistory(db))).toEqual(["newest", "later that day", "middle", "oldest"]);
  expect(ids(await getWeightHistory(db, 2))).toEqual(["newest", "later that day"]);
  expect((await getLatestWeightEntry(db))?.id).toBe("newest");
  expect(await getWeightRange(db, "2026-03-01", "2026-03-02")).toEqual([
    { date: "2026-03-01", weight_kg: 72 },
    { date: "2026-03-02", weight_kg: 71.25 },
    { date: "2026-03-02", weight_kg: 71 },
  ]);
});

test("a repeated weighing is refused and can then be updated", async () => {
  const shares = { muscle_pct: null, fat_pct: 14.5, visceral_fat_pct: 5 };
  const weighing = { date: "2026-03-04", weight_kg: 70.5, ...shares };
  expect((await insertWeightEntry(db, { id: "newest", ...weighing })).changes).toBe(0);
  expect(await getLatestWeightEntry(db)).toMatchObject({ date: "2026-03-03", weight_kg: 70.9 });
  expect((await updateWeightEntry(db, "newest", weighing)).changes).toBe(1);
  expect(await getLatestWeightEntry(db)).toMatchObject(weighing);
});

test("clearing all can be undone and leaves earlier deletions alone", async () => {
  await deleteWeightEntry(db, "oldest");
  const cleared = await clearAllWeightEntries(db);
  expect([await getWeightHistory(db), (await getDeletedWeightEntries(db)).length]).toEqual([[], 4]);

  await restoreWeightEntries(db, cleared);
  expect(ids(await getWeightHistory(db))).toEqual(["newest", "later that day", "middle"]);
  expect(await restoreWeightEntries(db, [])).toBeNull();
});
