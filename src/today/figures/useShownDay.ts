import { useCallback } from "react";
import { useLiveRead } from "@/db/live/useLiveRead";
import { listSessionsOnDate } from "@/db/tables/events";
import { type LoadedDay, useDayReader } from "@/diet/day/useDayData";
import type { Database } from "@/platform/database/database.types";
import type { EventRecord } from "@/records/eventRecord";

export interface ShownDay extends LoadedDay {
  /** That of all the rest, which can still be the last day's while the next one is read. */
  date: string;
  sessions: EventRecord[];
}

export type ShownEntry = ShownDay["entries"][number];

/** All that the date holds, which comes at once: no figure is ever made from parts of two days. */
export function useShownDay(date: string) {
  const readDay = useDayReader(date);
  const read = useCallback(
    async (db: Database): Promise<ShownDay> => {
      const [sessions, day] = await Promise.all([listSessionsOnDate(db, date), readDay(db)]);
      return { ...day, date, sessions };
    },
    [date, readDay],
  );
  const { value: day, status, reload } = useLiveRead(read);
  return { day, status, reload };
}
