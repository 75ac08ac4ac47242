import { useAutoBackupStore } from "@/backup/useAutoBackupStore";
import { addEntry } from "@/db/testing/addEntry";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import type { Database } from "@/platform/database/database.types";
import { DAY_MS, nowIso } from "@/values/dates";
import { archiveOnce } from "./archiveOnce";
import { useArchiveStore } from "./useArchiveStore";
import { useSyncStore } from "./useSyncStore";

let db: Database;
beforeEach(async () => {
  db = await openAppDatabase();
  await addEntry(db, { date: "2024-03-05" });
  await Promise.all([useSyncStore.restored, useAutoBackupStore.restored]);
  useSyncStore.getState().reset();
  useArchiveStore.getState().reset();
  useAutoBackupStore.getState().setLastBackupAt(null);
});

const daysAgo = (days: number) => new Date(Date.now() - days * DAY_MS).toISOString();
const synced = (days: number) => () => useSyncStore.getState().recordSync(daysAgo(days), 0);
const backedUp = (categories: ["log"] | ["theme"]) => () => {
  useAutoBackupStore.getState().setCategories(categories);
  useAutoBackupStore.getState().setLastBackupAt(nowIso());
};

test.each<[string, () => void, object, boolean]>([
  ["exists nowhere else", () => {}, {}, false],
  ["was synced", synced(1), {}, true],
  ["was synced long ago", synced(15), { requireFreshSync: true }, false],
  [
    "was synced by a phone whose clock is wrong",
    () => useSyncStore.getState().recordSync(daysAgo(1), 2 * DAY_MS),
    {},
    false,
  ],
  ["is in a backup", backedUp(["log"]), { requireFreshSync: true }, true],
  ["is in no backup", backedUp(["theme"]), {}, false],
  [
    "is in no backup, unlike that of yesterday",
    () => {
      backedUp(["theme"])();
      useArchiveStore.getState().recordArchived(daysAgo(1).slice(0, 10));
    },
    {},
    false,
  ],
  ["has just been stored elsewhere", () => {}, { force: true }, true],
])("old food that %s: folded %s", async (_, prepare, options, isFolded) => {
  prepare();
  await archiveOnce(db, options);
  expect(await db.all("SELECT 1 FROM entries")).toHaveLength(isFolded ? 0 : 1);
});

test("once a day is enough, unless it is asked for", async () => {
  synced(1)();
  await archiveOnce(db);
  await addEntry(db, { date: "2024-03-06" });
  await archiveOnce(db);
  expect(await db.all("SELECT date FROM entries")).toHaveLength(1);
  await archiveOnce(db, { force: true });
  expect(await db.all("SELECT date FROM entries")).toEqual([]);
});

test("food logged since the last backup stays", async () => {
  useAutoBackupStore.getState().setLastBackupAt(daysAgo(25), ["log"]);
  await addEntry(db, { id: "since", date: daysAgo(20).slice(0, 10) });
  await archiveOnce(db);
  expect(await db.all("SELECT id FROM entries")).toEqual([{ id: "since" }]);
});
