import { refreshSystemFoods } from "@/db/tables/systemFoods";
import type { Language } from "@/i18n/i18n";
import type { Database } from "@/platform/database/database.types";
import type { SystemFood } from "@/records/systemFood.types";
import { useWhatsNewStore } from "@/shell/updates/useWhatsNewStore";
import { Turns } from "@/values/Turns";
import { readCachedSystemFoods } from "./remoteSystemFoods";

/** Goes up with each change of the list that comes with the app. */
const SYSTEM_FOODS_VERSION = 1;

const turns = new Turns();

/**
 * Gives the library the built-in foods under their names in the language. Writes only what the list
 * or the language has changed since the last time; after an empty `systemFoodsStamp` always.
 */
export function syncSystemFoods(db: Database, language: Language): Promise<void> {
  return turns.take(async () => {
    const { systemFoodsStamp, remoteSystemFoodsStamp, setSystemFoodsStamp } =
      useWhatsNewStore.getState();
    const downloaded = remoteSystemFoodsStamp ? await readCachedSystemFoods() : null;
    const listId = downloaded
      ? `remote:${remoteSystemFoodsStamp}`
      : `bundled:${SYSTEM_FOODS_VERSION}`;
    const stamp = `${listId}:${language}`;
    if (systemFoodsStamp === stamp) return;
    await refreshSystemFoods(db, downloaded ?? loadSystemFoods(), language);
    setSystemFoodsStamp(stamp);
  });
}

/** Most starts don't need the list, so it isn't imported. */
function loadSystemFoods(): readonly SystemFood[] {
  return require("../../../assets/foods/built-in-foods.json");
}
