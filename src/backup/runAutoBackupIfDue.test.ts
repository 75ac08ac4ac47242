import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { useNotificationStore } from "@/notifications/center/useNotificationStore";
import { useSystemNoticeStore } from "@/notifications/center/useSystemNoticeStore";
import type { Database } from "@/platform/database/database.types";
import { files } from "@/platform/files/files";
import { listAutoBackups } from "./autoBackupFiles";
import { runAutoBackupIfDue } from "./runAutoBackupIfDue";
import { AUTO_BACKUP_INTERVAL_MS, getLogBackupAt, useAutoBackupStore } from "./useAutoBackupStore";

const NOW = Date.parse("2026-03-05T09:07:00.000Z");
const DAY_MS = AUTO_BACKUP_INTERVAL_MS.daily;

let db: Database;
beforeEach(async () => {
  jest.useFakeTimers({ now: NOW, doNotFake: ["nextTick", "setImmediate"] });
  db = await openAppDatabase();
  await files.remove("documents", "auto-backups");
  await useAutoBackupStore.restored;
  useAutoBackupStore.setState({ ...useAutoBackupStore.getInitialState(), enabled: true });
  useNotificationStore.setState({ entries: [] });
});

const before = (ms: number) => new Date(NOW - ms).toISOString();

test.each<[string, Partial<ReturnType<typeof useAutoBackupStore.getState>>, number]>([
  ["without any yet", {}, 1],
  ["a day after the last one", { lastBackupAt: before(DAY_MS) }, 1],
  ["just before that", { lastBackupAt: before(DAY_MS - 1) }, 0],
  ["when the last one is from the future", { lastBackupAt: before(-DAY_MS) }, 1],
  ["when they are off", { enabled: false }, 0],
])("%s, the number of backups written is right", async (_, state, count) => {
  useAutoBackupStore.setState(state);
  await Promise.all([runAutoBackupIfDue(db), runAutoBackupIfDue(db)]);
  expect(await listAutoBackups()).toHaveLength(count);
  expect(useNotificationStore.getState().entries).toHaveLength(count);
});

test("the last ten stay, newest first, without what is damaged", async () => {
  for (let day = 0; day < 11; day++) {
    jest.setSystemTime(NOW + day * DAY_MS);
    await runAutoBackupIfDue(db);
  }
  const names = (await files.list("documents", "auto-backups")).map(({ name }) => name);
  expect(names).toHaveLength(10);
  expect(names[0]).toBe("fenmora-autobackup-2026-03-06T09-07-00-000Z.json");
  await files.writeText("documents", `auto-backups/${names[9]}`, '{"version":4,');
  const days = (await listAutoBackups()).map(({ exportedAt }) => exportedAt.slice(8, 10));
  expect(days).toEqual(["14", "13", "12", "11", "10", "09", "08", "07", "06"]);

  // The clock was wrong, and is set right.
  jest.setSystemTime(NOW - DAY_MS);
  await runAutoBackupIfDue(db);
  expect((await listAutoBackups()).at(-1)?.exportedAt).toBe(before(DAY_MS));
});

test("a backup that can't be written is tried again, and its notice can be switched off", async () => {
  jest.spyOn(console, "warn").mockImplementation();
  useSystemNoticeStore.getState().setEnabled("backup", false);
  const write = jest.spyOn(files, "writeText").mockRejectedValueOnce(new Error("disk full"));
  await runAutoBackupIfDue(db);
  expect(getLogBackupAt()).toBeNull();
  write.mockRestore();
  await runAutoBackupIfDue(db);
  expect(getLogBackupAt()).not.toBeNull();
  expect(useNotificationStore.getState().entries).toEqual([]);
});

test("the log counts as backed up once a backup holds it, whatever is chosen meanwhile", async () => {
  const { setCategories } = useAutoBackupStore.getState();
  setCategories(["profile"]);
  await runAutoBackupIfDue(db);
  setCategories(["log"]);
  expect(getLogBackupAt()).toBeNull();
  jest.setSystemTime(NOW + DAY_MS);
  await runAutoBackupIfDue(db);
  setCategories(["profile"]);
  expect(getLogBackupAt()).not.toBeNull();
});
