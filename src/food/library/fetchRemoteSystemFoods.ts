import { SYSTEM_FOODS_FILE_NAME } from "@/cloud/appwrite";
import { downloadJson, listConfigFiles } from "@/cloud/configFiles";
import { activeLanguage } from "@/i18n/i18n";
import type { Database } from "@/platform/database/database.types";
import { logFailure } from "@/platform/logFailure";
import { useWhatsNewStore } from "@/shell/updates/useWhatsNewStore";
import {
  readCachedSystemFoods,
  validateSystemFoods,
  writeCachedSystemFoods,
} from "./remoteSystemFoods";
import { syncSystemFoods } from "./syncSystemFoods";

const MAX_REMOTE_FOODS_BYTES = 1_000_000;

type SystemFoodsUpdate =
  | { status: "updated"; count: number }
  /** The newest list is in the library, or none was ever published. */
  | { status: "latest" | "none" }
  | { status: "error" };

/** Takes a newer list of built-in foods into the library. Never rejects. */
export async function fetchRemoteSystemFoods(db: Database): Promise<SystemFoodsUpdate> {
  try {
    return await update(db);
  } catch (error) {
    logFailure("Updating the built-in foods")(error);
    return { status: "error" };
  }
}

async function update(db: Database): Promise<SystemFoodsUpdate> {
  const published = await listConfigFiles();
  const newest = published.find(({ name }) => name === SYSTEM_FOODS_FILE_NAME);
  if (!newest) return { status: "none" };

  const { remoteSystemFoodsStamp, setRemoteSystemFoodsStamp } = useWhatsNewStore.getState();
  if (newest.id === remoteSystemFoodsStamp && (await readCachedSystemFoods())) {
    return { status: "latest" };
  }
  if (newest.sizeBytes > MAX_REMOTE_FOODS_BYTES) throw new Error("The list is too large");
  const foods = validateSystemFoods(await downloadJson(newest, MAX_REMOTE_FOODS_BYTES));
  if (!foods) throw new Error("The list is damaged");
  await writeCachedSystemFoods(foods);
  setRemoteSystemFoodsStamp(newest.id);
  // The user may have changed it since the download began.
  await syncSystemFoods(db, activeLanguage());
  return { status: "updated", count: foods.length };
}
