import type { ReconcileCounts } from "@/db/calendar/reconcileCalendar";
import { useProfileStore } from "@/diet/profile/useProfileStore";
import type { Database } from "@/platform/database/database.types";
import { nowIso, todayISO } from "@/values/dates";
import { syncIntervalsCalendar } from "./syncIntervalsCalendar";
import type { IntervalsCredentials } from "./useIntervalsConnection";
import { useIntervalsStore } from "./useIntervalsStore";

/** `syncIntervalsCalendar` for the user as the app knows them, with the time kept for the screens. */
export async function pullCalendar(
  db: Database,
  credentials: IntervalsCredentials,
  activitiesPull?: Promise<unknown> | null,
): Promise<ReconcileCounts> {
  const { profile, update } = useProfileStore.getState();
  const counts = await syncIntervalsCalendar({
    db,
    ...credentials,
    today: todayISO(),
    profile,
    updateProfile: (patch) => update(db, patch),
    activitiesPull,
  });
  useIntervalsStore.getState().setLastEventsSyncAt(nowIso());
  return counts;
}
