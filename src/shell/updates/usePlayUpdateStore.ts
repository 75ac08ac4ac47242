import { createPersistedStore } from "@/platform/storage/createPersistedStore";

interface PlayUpdateStore {
  /** When an update was last started or turned down, in milliseconds. */
  lastStartAt: number | null;
  /** Until when the app doesn't ask by itself to be restarted, in milliseconds. */
  restartSnoozeUntil: number | null;
  setLastStartAt: (timeMs: number | null) => void;
  setRestartSnoozeUntil: (timeMs: number | null) => void;
}

export const usePlayUpdateStore = createPersistedStore<PlayUpdateStore>({
  key: "play-update-storage",
  create: (set) => ({
    lastStartAt: null,
    restartSnoozeUntil: null,
    setLastStartAt: (lastStartAt) => set({ lastStartAt }),
    setRestartSnoozeUntil: (restartSnoozeUntil) => set({ restartSnoozeUntil }),
  }),
});
