import { listSessionsByIntervalsIds } from "@/db/tables/events";
import type { Database } from "@/platform/database/database.types";
import { isSessionDone } from "@/training/sessions/sessionDraft";

/**
 * Those of some workouts on intervals.icu that are not done. The others stay there, like those of past
 * days: an activity that is uploaded later finds them, and nothing is planned a second time.
 */
export async function listOpenWorkouts(
  db: Database,
  eventIds: readonly string[],
): Promise<string[]> {
  const sessions = await listSessionsByIntervalsIds(db, eventIds);
  const done = new Set(sessions.filter(isSessionDone).map(({ intervals_id }) => intervals_id));
  return eventIds.filter((id) => !done.has(id));
}
