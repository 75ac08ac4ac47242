import { useState } from "react";
import { useDatabase } from "@/db/live/DatabaseProvider";
import { deleteEvent, setEventFuel, upsertManualEvent } from "@/db/tables/events";
import { stopsDrivingPlan } from "@/diet/modes/pickDrivingEvent";
import { useProfileStore } from "@/diet/profile/useProfileStore";
import type { Database } from "@/platform/database/database.types";
import type { EventRecord } from "@/records/eventRecord";
import type { Profile } from "@/records/profile";
import { recordIn, type SheetSlot } from "@/training/sheetSlot";
import { tellSaveFailure } from "@/ui/overlays/tellSaveFailure";
import { useStableCallback } from "@/ui/useStableCallback";
import { todayISO } from "@/values/dates";

/** What the rows and buttons for events do, and the properties of `EventSheets`. */
export function useEventSheets() {
  const db = useDatabase();
  const [sheetEvent, setSheetEvent] = useState<SheetSlot>("closed");
  const [detailEvent, setDetailEvent] = useState<EventRecord | null>(null);
  return {
    add: () => setSheetEvent("new"),
    /** Each stays the same function. */
    rowHandlers: {
      onOpen: setDetailEvent,
      onEdit: setSheetEvent,
      onDelete: useStableCallback((event: EventRecord) => {
        removeEvent(db, event).catch(tellSaveFailure("deleteEvent"));
      }),
    },
    sheets: {
      sheetEvent,
      detailEvent,
      onSaveEvent: (event: EventRecord) => saveEvent(db, recordIn(sheetEvent), event),
      onCloseSheet: () => setSheetEvent("closed"),
      onCloseDetail: () => setDetailEvent(null),
    },
  };
}

function saveEvent(db: Database, before: EventRecord | null, event: EventRecord) {
  const { id, fuel_tier, expected_min, fuel_plan } = event;
  return useProfileStore.getState().update(db, async (tx, profile) => {
    // All else of a race from the training platform is changed there.
    if (event.source === "intervals") {
      await setEventFuel(tx, id, { fuel_tier, expected_min, fuel_plan });
    } else {
      await upsertManualEvent(tx, event);
    }
    return endOfPlan(profile, before, event);
  });
}

function removeEvent(db: Database, event: EventRecord) {
  return useProfileStore.getState().update(db, async (tx, profile) => {
    await deleteEvent(tx, event.id);
    return endOfPlan(profile, event, null);
  });
}

/** Ends pre-event mode if it followed the event as it was before, and has no reason to any more. */
function endOfPlan(profile: Profile, before: EventRecord | null, after: EventRecord | null) {
  return stopsDrivingPlan(profile, before, after, todayISO()) ? { pre_event_active: false } : null;
}
