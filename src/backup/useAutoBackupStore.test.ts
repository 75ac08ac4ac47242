import { BACKUP_CATEGORIES } from "@/records/dataCategories";

test.each<[number, string[], readonly string[]]>([
  [1, ["profile", "log"], ["profile", "log", "archive", "trainingPlans"]],
  [1, ["archive"], ["archive", "trainingPlans"]],
  [2, ["log"], ["log"]],
  [2, ["log", "no category"], BACKUP_CATEGORIES],
  [2, [], BACKUP_CATEGORIES],
])("stored in version %d, the categories %j become %j", async (version, stored, restored) => {
  await jest.isolateModulesAsync(async () => {
    const { keyValueStorage } = require("@/platform/storage/keyValueStorage");
    const last = { lastBackupAt: "2026-03-02T08:00:00.000Z", lastBackupCategories: stored };
    const state = { enabled: true, categories: stored, ...last };
    await keyValueStorage.set("auto-backup-storage", JSON.stringify({ state, version }));
    const { getLogBackupAt, useAutoBackupStore } = require("./useAutoBackupStore");
    await useAutoBackupStore.restored;
    expect(useAutoBackupStore.getState()).toMatchObject({ enabled: true, categories: restored });
    expect(getLogBackupAt()).toBe(stored.includes("log") ? last.lastBackupAt : null);
  });
});
