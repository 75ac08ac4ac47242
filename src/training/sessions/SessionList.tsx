import { memo } from "react";
import type { EventRecord } from "@/records/eventRecord";
import { TabList } from "@/shell/tabs/TabList";
import { LastSynced } from "@/training/LastSynced";
import { SessionRow, type SessionRowHandlers } from "./SessionRow";

interface SessionListProps extends SessionRowHandlers {
  sessions: readonly EventRecord[];
}

/** Its rows tell what is missed: it needs today's date as its key. */
export const SessionList = memo(function SessionList({ sessions, ...handlers }: SessionListProps) {
  return (
    <TabList
      header={<LastSynced />}
      items={sessions}
      renderRow={(session) => <SessionRow session={session} {...handlers} />}
    />
  );
});
