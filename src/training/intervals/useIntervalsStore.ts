import { createPersistedStore } from "@/platform/storage/createPersistedStore";

interface IntervalsState {
  /** When the calendar was last read from intervals.icu, as UTC text. */
  lastEventsSyncAt: string | null;
  setLastEventsSyncAt: (time: string) => void;
}

export const useIntervalsStore = createPersistedStore<IntervalsState>({
  key: "intervals-storage",
  create: (set) => ({
    lastEventsSyncAt: null,
    setLastEventsSyncAt: (lastEventsSyncAt) => set({ lastEventsSyncAt }),
  }),
});
