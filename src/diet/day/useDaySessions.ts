import { useCallback } from "react";
import { listSessionsOnDate } from "@/db/events";
import { useLiveRead } from "@/db/useLiveRead";
import type { Database } from "@/platform/database/database.types";
import type { EventRecord } from "@/records/eventRecord";

const NO_SESSIONS: EventRecord[] = [];

/** The date's training sessions, done or not. */
export function useDaySessions(date: string): {
  sessions: EventRecord[];
  loading: boolean;
  reload: () => Promise<void>;
} {
  const read = useCallback((db: Database) => listSessionsOnDate(db, date), [date]);
  const { status, value = NO_SESSIONS, reload } = useLiveRead(read);
  const loading = status === "loading";
  // Until then the value can be that of another date.
  return { sessions: loading ? NO_SESSIONS : value, loading, reload };
}
