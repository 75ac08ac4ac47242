import { useCallback, useMemo } from "react";
import { listUpcomingEvents } from "@/db/events";
import { useLiveRead } from "@/db/useLiveRead";
import { useToday } from "@/diet/day/useToday";
import type { Database } from "@/platform/database/database.types";
import type { EventRecord } from "@/records/eventRecord";

const NO_EVENTS: EventRecord[] = [];

/** The races and other events from today on, the next one first. */
export function useIntervalsEvents(): { events: EventRecord[]; reload: () => Promise<void> } {
  const today = useToday();
  const read = useCallback((db: Database) => listUpcomingEvents(db, today), [today]);
  const { value: events = NO_EVENTS, reload } = useLiveRead(read);
  return useMemo(() => ({ events, reload }), [events, reload]);
}
