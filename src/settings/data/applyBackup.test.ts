import { type BackupFile, presentCategories } from "@/backup/backupFile";
import { buildBackupPayload } from "@/backup/buildBackupPayload";
import { useAutoBackupStore } from "@/backup/useAutoBackupStore";
import * as appwrite from "@/cloud/appwrite";
import { syncNow } from "@/cloud/sync/syncNow";
import { useSyncStore } from "@/cloud/sync/useSyncStore";
import { deleteEntry } from "@/db/tables/entries";
import { ensureInternalReminders, trainingPlanReminderId } from "@/db/tables/reminders";
import { addEntry } from "@/db/testing/addEntry";
import { fillTables } from "@/db/testing/fillTables";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { useSimulationBasketStore } from "@/diet/basket/useSimulationBasketStore";
import { useProfileStore } from "@/diet/profile/useProfileStore";
import { setAccountId } from "@/platform/accountId";
import type { Database } from "@/platform/database/database.types";
import { files } from "@/platform/files/files";
import {
  notifications,
  setNotificationPermission,
} from "@/platform/notifications/notifications.memory";
import { BACKUP_CATEGORIES, type DataCategory } from "@/records/dataCategories";
import { useGestureActionStore } from "@/records/gestureActions";
import { ensureTrainingPlanReminder } from "@/training/plans/lifecycle/planReminder";
import { useThemeStore } from "@/ui/theme/theme";
import { answerSync, emptyCloud } from "../../../e2e/backend/sync";
import { applyBackup } from "./applyBackup";
import { resetData } from "./resetData";

let db: Database;
beforeEach(async () => {
  // The day after the newest entry: a date far from it would seem wrong.
  jest.useFakeTimers({
    now: new Date("2025-03-06T12:00"),
    doNotFake: ["nextTick", "setImmediate"],
  });
  jest.spyOn(console, "warn").mockImplementation();
  setNotificationPermission(true);
  useThemeStore.getState().setTheme("system");
  db = await openAppDatabase();
  await fillTables(db);
  await ensureInternalReminders(db);
});

async function buildAll(): Promise<BackupFile> {
  return JSON.parse(JSON.stringify(await buildBackupPayload(db, BACKUP_CATEGORIES)));
}

const restore = (backup: object, ...categories: DataCategory[]) =>
  applyBackup(db, backup as BackupFile, categories, null);

const scheduledIds = async () =>
  (await notifications.scheduled()).map(({ identifier }) => identifier);

test("what a reset of the app erased comes back from a backup", async () => {
  await ensureTrainingPlanReminder(db, { id: "plan" });
  useThemeStore.getState().setTheme("dark");
  useAutoBackupStore.setState({ enabled: true, interval: "weekly", categories: ["log"] });
  await useSimulationBasketStore.getState().hydrate(db);
  useSimulationBasketStore.setState({ lastModifiedAt: "2025-03-05", previewActive: true });
  useSyncStore.getState().recordSync("2025-03-05", 1000);
  const backup = { ...(await buildAll()), theme: "dark" };

  await resetData(db, "app");
  expect(await buildAll()).toMatchObject({ entries: [], dishes: [], profile: null, events: [] });
  expect(useThemeStore.getState().theme).toBe("system");
  expect(useAutoBackupStore.getState()).toMatchObject({ enabled: false, interval: "daily" });
  expect(useProfileStore.getState().profile.weight_kg).toBeNull();
  expect(useSyncStore.getState().lastSyncedAt).toBeNull();
  // Or the empty basket would take the place of the cloud's.
  expect(useSimulationBasketStore.getState()).toMatchObject({
    items: [],
    lastModifiedAt: null,
    previewActive: false,
  });

  expect(await restore(backup, ...presentCategories(backup))).toEqual({ language: "pl" });
  expect(dataOf(await buildAll())).toEqual(dataOf(backup));
  expect(useThemeStore.getState().theme).toBe("dark");
  expect(useProfileStore.getState().profile.weight_kg).toBe(70);
  expect(useSimulationBasketStore.getState().items).toHaveLength(1);
});

test("what a backup brings belongs to whoever is signed in", async () => {
  await db.exec(
    "UPDATE entries SET user_id = 'other'; UPDATE entries_archive SET user_id = 'other'",
  );
  const backup = await buildAll();
  await resetData(db, "log");
  await applyBackup(db, backup, ["log", "archive"], "me");
  for (const table of ["entries", "entries_archive"]) {
    expect(await db.all(`SELECT user_id FROM ${table}`)).toEqual([{ user_id: "me" }]);
  }
});

test("what a backup brings back reaches the cloud, even if it was deleted there", async () => {
  const cloud = emptyCloud();
  jest.spyOn(appwrite, "runFunction").mockImplementation(async (id, body) => {
    const reply = id === "sync" ? answerSync(cloud, JSON.parse(JSON.stringify(body))) : {};
    return { responseStatusCode: 200, responseBody: JSON.stringify(reply) } as appwrite.Execution;
  });
  setAccountId("account");
  useSimulationBasketStore.setState({ lastModifiedAt: null });
  const backup = await buildAll();
  await db.exec("DELETE FROM weight_entries");
  await syncNow(db);
  await deleteEntry(db, "entry");
  await syncNow(db);
  jest.setSystemTime(Date.now() + 60_000);
  await restore(backup, "log");
  await syncNow(db);
  const { entries, weight_entries, basket_items } = cloud.tables;
  expect(entries.get("entry")?.row.deleted_at).toBeNull();
  expect([...weight_entries.keys()]).toEqual(["weight"]);
  expect(basket_items.size).toBe(1);
  setAccountId(null);
});

test("restoring another part of a backup doesn't let this phone's basket pass for the newest", async () => {
  const basket = () => useSimulationBasketStore.getState();
  useSimulationBasketStore.setState({ lastModifiedAt: null });
  await restore(await buildAll(), "theme");
  expect(basket()).toMatchObject({ items: [{}], lastModifiedAt: null });
});

function dataOf({ exportedAt, theme, ...data }: BackupFile) {
  return data;
}

test("only the active plan's reminder is restored, even when something before it fails", async () => {
  const { reminders = [], ...backup } = await buildAll();
  const ofPlan = (planId: string) => ({
    ...reminders[0],
    id: trainingPlanReminderId(planId),
    kind: "training_plan",
    enabled: 1,
    weekdays: "7",
  });
  const hydrate = useSimulationBasketStore.getState().hydrate;
  useSimulationBasketStore.setState({ hydrate: () => Promise.reject(new Error("busy")) });
  await restore({ ...backup, reminders: [ofPlan("plan"), ofPlan("gone")] }, "mealReminders");
  useSimulationBasketStore.setState({ hydrate });
  const ids = await db.all("SELECT id FROM reminders WHERE kind = 'training_plan'");
  expect(ids).toEqual([{ id: "training-plan-plan" }]);
  expect(await scheduledIds()).toEqual([expect.stringContaining("training-plan-plan")]);

  await files.writeText("documents", "training-plans/plan/route.pdf", "");
  await resetData(db, "events");
  expect(await scheduledIds()).toEqual([]);
  expect(await files.exists("documents", "training-plans")).toBe(false);
});

test.each(["mealReminders", "trainingPlans"] as const)(
  "a plan that runs has its reminder after %s are restored without it",
  async (part) => {
    await restore(await buildAll(), part);
    expect(await scheduledIds()).toEqual([expect.stringContaining("training-plan-plan")]);
  },
);

test("old food is folded into daily totals only when it comes from the backup", async () => {
  await addEntry(db, { id: "old", date: "2025-02-01" });
  const backup = await buildAll();
  const findOld = () => db.first("SELECT id FROM entries WHERE id = 'old'");
  await restore(backup, "dishes", "theme");
  await restore({ ...backup, entries: undefined }, "log");
  expect(await findOld()).not.toBeNull();
  await restore(backup, "log");
  expect(await findOld()).toBeNull();
});

test("a plan's files stay as long as a backup brings the plan back", async () => {
  const route = "training-plans/plan/route.gpx";
  await files.writeText("documents", route, "");
  await restore(await buildAll(), "trainingPlans");
  expect(await files.exists("documents", route)).toBe(true);
  await restore({ training_plans: [] }, "trainingPlans");
  expect(await files.exists("documents", route)).toBe(false);
});

test("settings in a backup are taken one by one, as far as they are sound", async () => {
  const before = useAutoBackupStore.getState();
  const autoBackup = { enabled: true, interval: "yearly", categories: ["log", "gone"] };
  const gestures = { swipeLeftAction: "stats", plusLongPressAction: "gone" };
  await restore({ theme: "blue", gestures, autoBackup }, "theme", "reminders");
  expect(useThemeStore.getState().theme).toBe("system");
  expect(useAutoBackupStore.getState()).toEqual({ ...before, enabled: true });
  expect(useGestureActionStore.getState()).toMatchObject({
    swipeLeftAction: "stats",
    plusLongPressAction: "add-entry",
  });
});

test("a backup that somebody has put keys into connects the phone to no other account", async () => {
  const own = { intervals_icu_api_key: "own", intervals_icu_athlete_id: "i1" };
  await useProfileStore.getState().update(db, own);
  const { profile } = await buildAll();
  const others = { intervals_icu_api_key: "other", intervals_icu_athlete_id: "i2" };
  await restore({ profile: { ...profile, ...others, gemini_api_key: "other" } }, "profile");
  const restored = { ...own, gemini_api_key: null };
  expect(useProfileStore.getState().profile).toMatchObject(restored);
});

test("a backup that can't be imported changes nothing, and says which part is damaged", async () => {
  const before = await buildAll();
  const damaged = { ...before, theme: "dark", entries: [{ id: "a", kcal: "many" }] };
  const restoring = restore(damaged, "events", "log", "theme");
  await expect(restoring).rejects.toMatchObject({ category: "log" });
  expect(await buildAll()).toEqual(before);
  expect(useThemeStore.getState().theme).toBe("system");
});

test("a built-in food that the user had changed is built in again after a reset", async () => {
  await db.exec("UPDATE food_library SET id = 'seed:apple', name = 'My apple'");
  await resetData(db, "dishes");
  expect(await db.first("SELECT name FROM food_library WHERE id = 'seed:apple'")).toEqual({
    name: "Apple",
  });
});
