import { syncSystemFoods } from "@/food/library/syncSystemFoods";
import { activeLanguage } from "@/i18n/i18n";
import type { Database } from "@/platform/database/database.types";
import { useWhatsNewStore } from "@/shell/updates/useWhatsNewStore";

/** A built-in food that the user had changed was one of their own, and has gone with those. */
export function renewSystemFoods(db: Database): Promise<void> {
  useWhatsNewStore.getState().setSystemFoodsStamp("");
  return syncSystemFoods(db, activeLanguage());
}
