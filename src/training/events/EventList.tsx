import { memo } from "react";
import type { EventRecord } from "@/records/eventRecord";
import { TabList } from "@/shell/tabs/TabList";
import { LastSynced } from "@/training/LastSynced";
import { EventDayDivider } from "./EventDayDivider";
import { EventRow, type EventRowHandlers } from "./EventRow";

interface EventListProps extends EventRowHandlers {
  events: readonly EventRecord[];
}

/** Its rows tell how far away their days are: it needs today's date as its key. */
export const EventList = memo(function EventList({ events, ...handlers }: EventListProps) {
  return (
    <TabList
      header={<LastSynced />}
      items={events}
      renderRow={(event, index) => (
        <>
          <EventDayDivider date={event.date} prevDate={events[index - 1]?.date ?? null} />
          <EventRow event={event} {...handlers} />
        </>
      )}
    />
  );
});
