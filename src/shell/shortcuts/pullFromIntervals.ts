import { saveImportedWeight } from "@/body/weight/saveImportedWeight";
import { useProfileStore } from "@/diet/profile/useProfileStore";
import { i18n } from "@/i18n/i18n";
import { postLocalNotification } from "@/notifications/center/postLocalNotification";
import type { Database } from "@/platform/database/database.types";
import { logFailure } from "@/platform/logFailure";
import { useIntervalsSyncingStore } from "@/platform/network/networkActivity";
import { getLatestWeight } from "@/training/intervals/api/getLatestWeight";
import { activitiesLine, eventsLine } from "@/training/intervals/formatSyncResult";
import { importActivities } from "@/training/intervals/importActivities";
import { pullCalendar } from "@/training/intervals/pullCalendar";
import type { IntervalsCredentials } from "@/training/intervals/useIntervalsConnection";
import { todayISO } from "@/values/dates";

/** Each gives what there is to tell of it. */
const steps = [pullActivities, pullEvents, pullWeight];

/**
 * Brings over today's activities, the calendar and the weight, and tells how that went as a
 * notification. A step that fails doesn't stop the next one.
 */
export async function pullFromIntervals(db: Database): Promise<void> {
  await useProfileStore.getState().load(db);
  const { profile } = useProfileStore.getState();
  const { intervals_icu_api_key: apiKey, intervals_icu_athlete_id: athleteId } = profile;
  if (!apiKey || !athleteId) return;

  const { begin, end } = useIntervalsSyncingStore.getState();
  const lines: string[] = [];
  begin();
  try {
    for (const step of steps) lines.push(await step(db, { apiKey, athleteId }).catch(tellFailure));
  } finally {
    end();
  }
  await postLocalNotification(i18n.t("quickActions.syncIntervals"), lines.join("\n"));
}

function tellFailure(error: unknown): string {
  logFailure("A step of the pull from intervals.icu")(error);
  return i18n.t("intervalsSync.errorFallback");
}

async function pullActivities(db: Database, credentials: IntervalsCredentials): Promise<string> {
  const value = await importActivities(db, { ...credentials, date: todayISO() });
  return activitiesLine({ value }, i18n.t);
}

async function pullEvents(db: Database, credentials: IntervalsCredentials): Promise<string> {
  return eventsLine({ value: await pullCalendar(db, credentials) }, i18n.t);
}

async function pullWeight(
  db: Database,
  { apiKey, athleteId }: IntervalsCredentials,
): Promise<string> {
  const weight = await getLatestWeight(apiKey, athleteId);
  if (!weight) return i18n.t("profile.syncWeightNoNew");
  await saveImportedWeight(db, weight);
  return i18n.t("profile.syncWeightSuccess", { weight });
}
