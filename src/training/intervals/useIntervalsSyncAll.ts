import { useTranslation } from "react-i18next";
import { useDatabase } from "@/db/live/DatabaseProvider";
import { logFailure } from "@/platform/logFailure";
import { useIntervalsSyncingStore } from "@/platform/network/networkActivity";
import { formatSyncResult, type StepOutcome } from "./formatSyncResult";
import { importActivities } from "./importActivities";
import { normalizeIntervalsError } from "./normalizeIntervalsError";
import { pullCalendar } from "./pullCalendar";
import { useIntervalsEvents } from "./useIntervalsEvents";
import { useIntervalsStore } from "./useIntervalsStore";
import { useIntervalsSyncRunner } from "./useIntervalsSyncRunner";

interface SyncOptions {
  /** In place of the hook's, for a screen whose day changes often. */
  date?: string;
  /** Leaves the activities out, and does nothing while anything else runs. */
  eventsOnly?: boolean;
  /** The first line of what the user is told. */
  intro?: string;
}

/**
 * Brings over the activities of a day, and all races and planned workouts:
 *
 *     const { sync, syncing, alert, clearAlert } = useIntervalsSyncAll(today);
 */
export function useIntervalsSyncAll(shownDate: string) {
  const { t } = useTranslation();
  const db = useDatabase();
  const { run, connected, ...runner } = useIntervalsSyncRunner();
  const { status, ...upcoming } = useIntervalsEvents();
  const lastSyncedAt = useIntervalsStore((state) => state.lastEventsSyncAt);
  const fallback = t("intervalsSync.errorFallback");

  const sync = async ({
    date = shownDate,
    eventsOnly = false,
    intro,
  }: SyncOptions = {}): Promise<void> => {
    if (eventsOnly && useIntervalsSyncingStore.getState().inFlight > 0) return;

    await run({
      perform: async (apiKey, athleteId) => {
        const credentials = { apiKey, athleteId };
        const activities = eventsOnly
          ? null
          : settle(importActivities(db, { ...credentials, date }), fallback);
        const events = settle(pullCalendar(db, credentials, activities), fallback);
        return { intro, activities: await activities, events: await events };
      },
      formatResult: (result) => formatSyncResult(result, t),
      errorTitle: t("intervalsSync.title"),
      errorFallbackMessage: fallback,
    });
  };
  return {
    ...upcoming,
    status,
    loaded: status === "loaded",
    configured: connected,
    lastSyncedAt,
    sync,
    ...runner,
  };
}

/** So that the failure of one step doesn't stop the other. */
async function settle<Value>(step: Promise<Value>, fallback: string): Promise<StepOutcome<Value>> {
  try {
    return { value: await step };
  } catch (error) {
    logFailure("A step of the sync with intervals.icu")(error);
    return { failure: normalizeIntervalsError(error) ?? fallback };
  }
}
