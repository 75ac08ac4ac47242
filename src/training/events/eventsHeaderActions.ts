import { create } from "zustand";
import { useScreenSlot } from "@/ui/screen/useScreenSlot";

export type CalendarMode = "recovery" | "preEvent";

/** What the events tab offers to its header. */
interface EventsHeaderActions {
  /** Null without a connection to intervals.icu. */
  onSync: (() => void) | null;
  onOpenMode: (mode: CalendarMode) => void;
  /** The screen has a button of its own for the training plan. */
  showsPlanButton: boolean;
}

const NO_ACTIONS: EventsHeaderActions = {
  onSync: null,
  onOpenMode: () => {},
  showsPlanButton: false,
};

export const useEventsHeaderStore = create<EventsHeaderActions>(() => NO_ACTIONS);

export function useEventsHeaderActions(actions: EventsHeaderActions): void {
  useScreenSlot(useEventsHeaderStore, actions, NO_ACTIONS);
}
