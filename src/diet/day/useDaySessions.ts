import { useKeyedRead } from "@/db/live/useKeyedRead";
import { listSessionsOnDate } from "@/db/tables/events";
import type { EventRecord } from "@/records/eventRecord";

const NO_SESSIONS: EventRecord[] = [];

/** The date's training sessions, done or not. */
export function useDaySessions(date: string): {
  sessions: EventRecord[];
  loading: boolean;
  reload: () => Promise<void>;
} {
  const { value, settled, reload } = useKeyedRead(date, listSessionsOnDate);
  return { sessions: value ?? NO_SESSIONS, loading: !settled, reload };
}
