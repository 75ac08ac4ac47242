import * as appwrite from "@/cloud/appwrite";
import { syncNow } from "@/cloud/sync/syncNow";
import { useSyncStore } from "@/cloud/sync/useSyncStore";
import { migrateDbIfNeeded } from "@/db/upgrade/migrateDbIfNeeded";
import { setAccountId } from "@/platform/accountId";
import { openTestDatabase } from "@/platform/database/openTestDatabase";
import { todayISO } from "@/values/dates";
import { answerSync, emptyCloud } from "../e2e/backend/sync";
import { addFiveYears } from "./addFiveYears";
import { measure } from "./compare";

/** Without the network, but with the work of the service. */
export default async function measureSync(): Promise<void> {
  let cloud = emptyCloud();
  Object.assign(appwrite, {
    runFunction: async (id: string, body: object) => ({
      responseBody: JSON.stringify(id === "sync" ? answerSync(cloud, copy(body)) : {}),
    }),
  });
  await useSyncStore.restored;
  setAccountId("account");

  const full = await Promise.all(Array.from({ length: 5 }, openFull));
  const [first] = full;
  await measure("the first sync of five years", 1500, () => {
    const db = full.pop();
    cloud = emptyCloud();
    useSyncStore.getState().reset();
    return db && syncNow(db);
  });
  await measure("the next one", 50, () => first && syncNow(first));
  await measure("the first one of another phone", 1500, async () => {
    useSyncStore.getState().reset();
    await syncNow(await openEmpty());
  });
}

function copy(body: object) {
  return JSON.parse(JSON.stringify(body));
}

async function openFull() {
  const db = await openEmpty();
  await addFiveYears(db, todayISO());
  return db;
}

async function openEmpty() {
  const db = openTestDatabase();
  await migrateDbIfNeeded(db);
  return db;
}
