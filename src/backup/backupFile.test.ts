import { exportAllData } from "@/db/allData/exportAllData";
import { fillTables } from "@/db/testing/fillTables";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { keyValueStorage } from "@/platform/storage/keyValueStorage";
import { BACKUP_CATEGORIES, type DataCategory } from "@/records/dataCategories";
import { type BackupFile, isBackupFile, presentCategories } from "./backupFile";
import { buildBackupPayload } from "./buildBackupPayload";

async function build(categories: readonly DataCategory[]) {
  const db = await openAppDatabase();
  await fillTables(db);
  await db.exec("UPDATE entries SET user_id = 'me'; UPDATE entries_archive SET user_id = 'me'");
  const backup = await buildBackupPayload(db, categories);
  return JSON.parse(JSON.stringify(backup)) as BackupFile;
}

test("a backup of all holds each part, and neither keys nor an account", async () => {
  const backup = await build(BACKUP_CATEGORIES);
  const tables = Object.keys(await exportAllData(await openAppDatabase()));
  expect(tables.filter((table) => !(table in backup))).toEqual([]);
  expect(isBackupFile(backup)).toBe(true);
  expect(presentCategories(backup).sort()).toEqual([...BACKUP_CATEGORIES].sort());
  expect(backup.profile).toMatchObject({ weight_kg: 70, intervals_icu_athlete_id: "i7" });
  expect(backup.drafts?.map(({ kind }) => kind)).toEqual([
    "dish",
    "dish",
    "log-dish",
    "entry",
    "entry",
  ]);
  expect(JSON.stringify(backup)).not.toMatch(/"icu key"|"user_id":"me"/);
});

test.each(BACKUP_CATEGORIES)("a backup of %s alone offers nothing else", async (category) => {
  const backup = await build([category]);
  expect(presentCategories(backup)).toEqual([category]);
});

test.each([
  ['{"state":{"theme":"dark"}}', "dark"],
  ['{"state":{"theme":"blue"}}', "system"],
  ["{", "system"],
])("the theme stored as %s is backed up as %s", async (stored, theme) => {
  await keyValueStorage.set("theme-storage", stored);
  expect(await build(["theme"])).toMatchObject({ theme });
});

const exportedAt = "2026-03-05T09:07:00.000Z";
test.each<[unknown, DataCategory[] | null]>([
  [{ version: 5, exportedAt }, null],
  [{ version: "4", exportedAt }, null],
  [{ version: 4 }, null],
  [[], null],
  [{ version: 1, exportedAt }, []],
  [{ version: 4, exportedAt, profile: null, gestures: {} }, ["profile"]],
  [{ version: 3, exportedAt, drafts: [null, { kind: "entry" }], weight_entries: [] }, ["foods"]],
  [{ version: 4, exportedAt, drafts: "none", theme: "dark", events: [] }, ["events", "theme"]],
])("%j offers %j", (file, categories) => {
  expect(isBackupFile(file) ? presentCategories(file) : null).toEqual(categories);
});
