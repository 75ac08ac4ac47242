import { getSessionSyncOldestISO } from "@/db/calendar/reconcileIntervalsSessions";
import { softDeleteIntervalsSessionsByIds } from "@/db/tables/events";
import { getDeletedTrainingPlans, listWeeks, softDeletePlan } from "@/db/tables/trainingPlans";
import type { Database } from "@/platform/database/database.types";
import type { TrainingPlanRow, TrainingPlanWeekRow } from "@/records/rows.types";
import { todayISO } from "@/values/dates";
import { deleteAttachments } from "../attachments/pickAttachments";
import { parseStoredSessions } from "../stored/storedWeek";
import { stopTrainingPlanReminder } from "./planReminder";

/**
 * With its weeks, its files and its reminder. What stands in the calendar of intervals.icu stays:
 * `removePlanWorkouts` comes first when the user wants it gone as well.
 */
export async function deleteTrainingPlan(
  db: Database,
  plan: Pick<TrainingPlanRow, "id" | "status" | "reminder_id">,
): Promise<void> {
  if (plan.status === "active") await stopTrainingPlanReminder(db, plan);
  await db.transaction(async (tx) => {
    const weeks = await listWeeks(tx, plan.id);
    await softDeletePlan(tx, plan.id);
    // While the plan was running, syncs reached further back for its sake.
    const firstSynced = await getSessionSyncOldestISO(tx, todayISO());
    await softDeleteIntervalsSessionsByIds(tx, eventIdsBefore(firstSynced, weeks));
  });
  await deleteAttachments(plan.id);
}

/** For plans that were deleted on another phone: their files lie only here. */
export async function deleteFilesOfDeletedPlans(db: Database): Promise<void> {
  for (const { id } of await getDeletedTrainingPlans(db)) await deleteAttachments(id);
}

/** Later sessions are the business of the next sync. */
function eventIdsBefore(firstSynced: string, weeks: readonly TrainingPlanWeekRow[]): string[] {
  return weeks
    .flatMap((week) => parseStoredSessions(week.sessions_json)?.sessions ?? [])
    .flatMap(({ date, eventId }) => (eventId && date < firstSynced ? eventId : []));
}
