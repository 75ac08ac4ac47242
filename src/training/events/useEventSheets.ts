import { useState } from "react";
import { useDatabase } from "@/db/DatabaseProvider";
import { deleteEvent, setEventFuel, upsertManualEvent } from "@/db/events";
import { stopsDrivingPlan } from "@/diet/modes/pickDrivingEvent";
import { useProfileStore } from "@/diet/profile/useProfileStore";
import type { Database } from "@/platform/database/database.types";
import type { EventRecord } from "@/records/eventRecord";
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

async function saveEvent(db: Database, before: EventRecord | null, event: EventRecord) {
  const { id, fuel_tier, expected_min, fuel_plan } = event;
  // All else of a race from the training platform is changed there.
  if (event.source === "intervals") {
    await setEventFuel(db, id, { fuel_tier, expected_min, fuel_plan });
  } else {
    await upsertManualEvent(db, event);
  }
  await endPlanOf(db, before, event);
}

async function removeEvent(db: Database, event: EventRecord) {
  await deleteEvent(db, event.id);
  await endPlanOf(db, event, null);
}

/** Ends pre-event mode if it followed the event as it was before, and has no reason to any more. */
async function endPlanOf(db: Database, before: EventRecord | null, after: EventRecord | null) {
  const { profile, update } = useProfileStore.getState();
  if (stopsDrivingPlan(profile, before, after, todayISO())) {
    await update(db, { pre_event_active: false });
  }
}
