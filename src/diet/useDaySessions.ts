import { useFocusEffect } from "expo-router";
import { useCallback, useRef } from "react";
import { useDatabase } from "@/db/DatabaseProvider";
import { listSessionsOnDate } from "@/db/events";
import type { EventRecord } from "@/records/eventRecord";
import { useLogRead } from "./useLogRead";

const NO_SESSIONS: EventRecord[] = [];

/** The date's training sessions, done or not. */
export function useDaySessions(date: string): {
  sessions: EventRecord[];
  reload: () => Promise<void>;
} {
  const db = useDatabase();
  const read = useCallback(
    async () => ({ date, sessions: await listSessionsOnDate(db, date) }),
    [db, date],
  );
  const { value, reload } = useLogRead(read, { date, sessions: NO_SESSIONS });

  // They are read when the screen first shows; other screens may change them while it is left.
  const wasLeft = useRef(false);
  useFocusEffect(
    useCallback(() => {
      if (wasLeft.current) reload();
      return () => {
        wasLeft.current = true;
      };
    }, [reload]),
  );

  return { sessions: value.date === date ? value.sessions : NO_SESSIONS, reload };
}
