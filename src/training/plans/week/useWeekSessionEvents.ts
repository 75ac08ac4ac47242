import { useCallback, useMemo } from "react";
import { useLiveRead } from "@/db/live/useLiveRead";
import { listSessionsByIntervalsIds } from "@/db/tables/events";
import type { Database } from "@/platform/database/database.types";
import type { EventRecord } from "@/records/eventRecord";
import type { StoredWeek } from "../stored/storedWeek";

/**
 * The sessions of a week as they stand in the calendar that was brought over from intervals.icu, by
 * their ids there. Null until it has been looked up; without an answer there are none.
 */
export function useWeekSessionEvents(
  week: StoredWeek | null,
): ReadonlyMap<string, EventRecord> | null {
  const key = (week?.sessions ?? []).flatMap(({ eventId }) => eventId || []).join();
  const read = useCallback(
    (db: Database) => listSessionsByIntervalsIds(db, key.split(",").filter(Boolean)),
    [key],
  );
  const { value: events, status } = useLiveRead(read);
  return useMemo(() => {
    if (!events && status === "loading") return null;
    return new Map((events ?? []).map((event) => [event.intervals_id ?? "", event]));
  }, [events, status]);
}
