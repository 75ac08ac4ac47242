import { create } from "zustand";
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
}));
