import type { EventRecord } from "@/records/eventRecord";
import { useCalendarSwipeActions } from "@/training/useCalendarSwipeActions";
import { SwipeableRow } from "@/ui/lists/SwipeableRow";
import { EventRowBody } from "./EventRowBody";

export interface EventRowHandlers {
  onOpen: (event: EventRecord) => void;
  onEdit: (event: EventRecord) => void;
  onDelete: (event: EventRecord) => void;
}

interface EventRowProps extends EventRowHandlers {
  event: EventRecord;
}

export function EventRow({ event, onOpen, onEdit, onDelete }: EventRowProps) {
  const { edit, remove } = useCalendarSwipeActions(event, {
    onEdit: () => onEdit(event),
    onDelete: () => onDelete(event),
  });
  return (
    <SwipeableRow leftActions={[remove]} rightActions={[edit]}>
      <EventRowBody event={event} onPress={() => onOpen(event)} />
    </SwipeableRow>
  );
}
