import { useEffect } from "react";
import { useDeficitPhasesStore } from "@/diet/cut/useDeficitPhasesStore";
import { useProfileStore } from "@/diet/profile/useProfileStore";
import { i18n } from "@/i18n/i18n";
import { appState } from "@/platform/appState";
import type { Database } from "@/platform/database/database.types";
import { logFailure } from "@/platform/logFailure";
import { syncCutNudgeReminder } from "./syncCutNudgeReminder";
import { useCutNudgeStore } from "./useCutNudgeStore";
import { useReminderStore } from "./useReminderStore";

const SETTLE_MS = 500;

/** Keeps the cut nudge's notification in line with all that it depends on. */
export function useCutNudgeReminderSync(db: Database): void {
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const syncSoon = () => {
      clearTimeout(timer);
      timer = setTimeout(() => {
        syncCutNudgeReminder(db).catch(logFailure("syncCutNudgeReminder"));
      }, SETTLE_MS);
    };
    syncSoon();
    i18n.on("languageChanged", syncSoon);
    const stops = [
      () => i18n.off("languageChanged", syncSoon),
      useDeficitPhasesStore.subscribe(syncSoon),
      useProfileStore.subscribe(syncSoon),
      useReminderStore.subscribe(syncSoon),
      useCutNudgeStore.subscribe(syncSoon),
      appState.onActivate(syncSoon),
    ];
    return () => {
      clearTimeout(timer);
      for (const stop of stops) stop();
    };
  }, [db]);
}
