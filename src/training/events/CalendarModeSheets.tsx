import { useDatabase } from "@/db/live/DatabaseProvider";
import { useProfile } from "@/diet/profile/useProfile";
import type { EventRecord } from "@/records/eventRecord";
import { PreEventModeSheet } from "@/today/modes/PreEventModeSheet";
import { RecoveryModeSheet } from "@/today/modes/RecoveryModeSheet";
import { unqueueAndReloadEvents } from "@/today/modes/unqueueAndReloadEvents";
import type { CalendarMode } from "./eventsHeaderActions";

interface CalendarModeSheetsProps {
  open: CalendarMode | null;
  onClose: () => void;
  events: EventRecord[];
  reloadEvents: () => Promise<void>;
}

/** The modes of the day that have to do with training. */
export function CalendarModeSheets(props: CalendarModeSheetsProps) {
  const { open, onClose, events, reloadEvents } = props;
  const db = useDatabase();
  const { profile, update } = useProfile();
  const shared = { profile, onUpdate: update, onClose };
  return (
    <>
      <RecoveryModeSheet {...shared} visible={open === "recovery"} reason="workout" />
      <PreEventModeSheet
        {...shared}
        visible={open === "preEvent"}
        events={events}
        onEnd={() => unqueueAndReloadEvents(db, profile.pre_event_date, reloadEvents)}
      />
    </>
  );
}
