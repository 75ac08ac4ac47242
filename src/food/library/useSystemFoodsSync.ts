import { useEffect } from "react";
import { useTranslation } from "react-i18next";
import { hasAnySystemFood } from "@/db/tables/systemFoods";
import { activeLanguage, type Language } from "@/i18n/i18n";
import type { Database } from "@/platform/database/database.types";
import { logFailure } from "@/platform/logFailure";
import { useWhatsNewStore } from "@/shell/updates/useWhatsNewStore";
import { fetchRemoteSystemFoods } from "./fetchRemoteSystemFoods";
import { syncSystemFoods } from "./syncSystemFoods";

/** Keeps the built-in foods in the user's language, from when the app is ready. */
export function useSystemFoodsSync(db: Database, isReady: boolean): void {
  // Draws the component again when the language changes.
  useTranslation();
  const language = activeLanguage();
  useEffect(() => {
    // The next start, or the next change of the language, tries again.
    if (isReady) ensureSystemFoods(db, language).catch(logFailure("Adding the built-in foods"));
  }, [db, isReady, language]);
}

async function ensureSystemFoods(db: Database, language: Language): Promise<void> {
  if (!(await hasAnySystemFood(db))) {
    // A new database may have come under the notes of an older one.
    useWhatsNewStore.getState().setSystemFoodsStamp("");
    const { status } = await fetchRemoteSystemFoods(db);
    // Another language has a run of its own.
    if (status === "updated" || language !== activeLanguage()) return;
  }
  await syncSystemFoods(db, language);
}
