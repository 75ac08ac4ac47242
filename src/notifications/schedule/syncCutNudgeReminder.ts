import { getProfile } from "@/db/tables/profile";
import { getReminderById } from "@/db/tables/reminders";
import { currentCutId } from "@/diet/cut/calcCutStatus";
import { cutNudgeDue } from "@/diet/cut/cutNudgeDue";
import { useDeficitPhasesStore } from "@/diet/cut/useDeficitPhasesStore";
import { i18n } from "@/i18n/i18n";
import {
  ensureChannel,
  hasNotificationPermission,
} from "@/notifications/ensureLocalNotificationsReady";
import type { Database } from "@/platform/database/database.types";
import { notifications } from "@/platform/notifications/notifications";
import { INTERNAL_CUT_NUDGE_ID, isOneOffPast, oneOffDate } from "@/records/reminder";
import { todayISO } from "@/values/dates";
import { notificationId, reminderContent } from "./reminderNotifications";
import { reminderTurns } from "./reminderTurns";
import { dismissedCutNudgeKinds, useCutNudgeStore } from "./useCutNudgeStore";

/**
 * Schedules the next suggestion to pause or end the cut, in place of the one scheduled before.
 * Calls run one after another, so that the last one decides.
 */
export function syncCutNudgeReminder(db: Database): Promise<void> {
  return reminderTurns(INTERNAL_CUT_NUDGE_ID).take(() => reschedule(db));
}

async function reschedule(db: Database): Promise<void> {
  const identifier = notificationId(INTERNAL_CUT_NUDGE_ID);
  await notifications.cancel(identifier);
  const reminder = await getReminderById(db, INTERNAL_CUT_NUDGE_ID);
  if (!reminder?.enabled) return;
  const nudge = await nextNudge(db);
  if (!nudge || isOneOffPast(nudge.date, reminder.hour, reminder.minute)) return;
  if (!(await hasNotificationPermission())) return;

  await ensureChannel();
  const text = i18n.t(nudge.kind === "end" ? "cutPhase.nudgeEnd" : "cutPhase.nudgeBreak");
  await notifications.schedule(identifier, reminderContent(INTERNAL_CUT_NUDGE_ID, text), {
    type: "date",
    timeMs: oneOffDate(nudge.date, reminder.hour, reminder.minute).getTime(),
  });
}

async function nextNudge(db: Database) {
  const profile = await getProfile(db);
  if (!profile) return null;
  await useDeficitPhasesStore.getState().load(db);
  await useCutNudgeStore.restored;
  const { phases } = useDeficitPhasesStore.getState();
  const dismissed = dismissedCutNudgeKinds(useCutNudgeStore.getState(), currentCutId(phases));
  return cutNudgeDue(phases, profile, todayISO(), dismissed);
}
