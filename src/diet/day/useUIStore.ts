import { create } from "zustand";
import { tellTablesChanged } from "@/platform/database/tableChanges";
import { shiftDay, todayISO } from "@/values/dates";

interface UIState {
  /** The day that the Today screen shows. */
  currentDate: string;
  setCurrentDate: (date: string) => void;
  prevDay: () => void;
  /** Stops at today. */
  nextDay: () => void;
  /** The day on which the race prompt was answered. */
  raceModalDismissedDate: string | null;
  setRaceModalDismissedDate: (date: string | null) => void;
  /** Who shows part of the log reads it again when this changes. */
  entriesRevision: number;
  /** Makes whoever shows the log read it again, as a write to the database does by itself. */
  bumpEntriesRevision: () => void;
}

export const useUIStore = create<UIState>((set) => ({
  currentDate: todayISO(),
  setCurrentDate: (currentDate) => set({ currentDate }),
  prevDay: () => set(({ currentDate }) => ({ currentDate: shiftDay(currentDate, -1) })),
  nextDay: () =>
    set((state) => {
      const next = shiftDay(state.currentDate, 1);
      return next > todayISO() ? state : { currentDate: next };
    }),
  raceModalDismissedDate: null,
  setRaceModalDismissedDate: (raceModalDismissedDate) => set({ raceModalDismissedDate }),
  entriesRevision: 0,
  bumpEntriesRevision: () => {
    set(({ entriesRevision }) => ({ entriesRevision: entriesRevision + 1 }));
    tellTablesChanged(new Set(["entries", "events"]));
  },
}));
