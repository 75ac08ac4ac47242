import { useCallback } from "react";
import { useLiveRead } from "@/db/live/useLiveRead";
import { listUpcomingEvents } from "@/db/tables/events";
import { useToday } from "@/diet/day/useToday";
import type { Database } from "@/platform/database/database.types";
import type { EventRecord } from "@/records/eventRecord";

const NO_EVENTS: EventRecord[] = [];

interface UpcomingEvents {
  events: EventRecord[];
  /** Once there are events to show they stay, whatever becomes of later reads. */
  status: "loading" | "loaded" | "failed";
  reload: () => Promise<void>;
}

/** The races and other events from today on, the next one first. */
export function useIntervalsEvents(): UpcomingEvents {
  const today = useToday();
  const read = useCallback((db: Database) => listUpcomingEvents(db, today), [today]);
  const { value, status, reload } = useLiveRead(read);
  return { events: value ?? NO_EVENTS, status: value ? "loaded" : status, reload };
}
