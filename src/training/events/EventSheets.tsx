import type { EventRecord } from "@/records/eventRecord";
import { recordIn, type SheetSlot } from "@/training/sheetSlot";
import { FieldHelpSheet } from "@/ui/help/FieldHelpSheet";
import { AddEventSheet } from "./AddEventSheet";
import { EventDetailSheet } from "./EventDetailSheet";

interface EventSheetsProps {
  sheetEvent: SheetSlot;
  detailEvent: EventRecord | null;
  onSaveEvent: (event: EventRecord) => Promise<void>;
  onCloseSheet: () => void;
  onCloseDetail: () => void;
}

/** What opens over the list of events, and the help of the whole tab. */
export function EventSheets(props: EventSheetsProps) {
  const { sheetEvent, detailEvent, onSaveEvent, onCloseSheet, onCloseDetail } = props;
  return (
    <>
      <AddEventSheet
        visible={sheetEvent !== "closed"}
        event={recordIn(sheetEvent)}
        onSave={onSaveEvent}
        onClose={onCloseSheet}
      />
      <EventDetailSheet event={detailEvent} onClose={onCloseDetail} />
      <FieldHelpSheet
        sheetKey="events"
        titleKey="events.helpSheetTitle"
        i18nNamespacePrefix="events"
        fieldKeys={HELP_FIELDS}
      />
    </>
  );
}

const HELP_FIELDS = [
  "tabs",
  "trainingPlan",
  "name",
  "date",
  "tier",
  "expectedMin",
  "fuelPlan",
  "sessionStatus",
  "sessionSport",
  "sessionDuration",
  "sessionLoad",
  "sessionEstKcal",
  "sessionEstCarbPct",
  "sessionNotes",
  "recoveryMode",
  "preEventMode",
];
