import type { ReactElement } from "react";
import type { EventRecord } from "@/records/eventRecord";
import { TabScreenBody } from "@/shell/tabs/TabScreenBody";
import { LoadError } from "@/ui/screen/LoadError";
import { ScreenLoading } from "@/ui/screen/ScreenLoading";

interface CalendarBodyProps {
  /** Undefined until they are read for the first time. */
  items: readonly EventRecord[] | undefined;
  hasFailed: boolean;
  reload: () => void;
  empty: ReactElement;
  list: ReactElement;
}

/** One half of the calendar: its list, or what stands in the place of that. */
export function CalendarBody({ items, hasFailed, reload, empty, list }: CalendarBodyProps) {
  if (items) return items.length > 0 ? list : empty;
  return (
    <TabScreenBody fill>
      {hasFailed ? <LoadError onRetry={reload} /> : <ScreenLoading />}
    </TabScreenBody>
  );
}
