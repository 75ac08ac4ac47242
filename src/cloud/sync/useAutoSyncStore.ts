import { createPersistedStore } from "@/platform/storage/createPersistedStore";

/** The least time between two looks at whether the cloud holds changes. */
export const SYNC_CHECK_MIN_GAP_MS = 5 * 60_000;

/** For how long the user doesn't want to be asked. */
interface SyncSnooze {
  /** On the device's clock, in milliseconds. */
  until: number;
  /** When the last sync was then: any other sync ends the silence. */
  lastSyncedAt: string | null;
}

interface AutoSyncStore {
  /** Whether the app syncs without asking. */
  enabled: boolean;
  /** When the cloud was last asked, on the device's clock in milliseconds. */
  lastCheckAt: number | null;
  snooze: SyncSnooze | null;
  setEnabled: (enabled: boolean) => void;
  setLastCheckAt: (time: number) => void;
  setSnooze: (snooze: SyncSnooze | null) => void;
}

export const useAutoSyncStore = createPersistedStore<AutoSyncStore>({
  key: "auto-sync-storage",
  create: (set) => ({
    enabled: false,
    lastCheckAt: null,
    snooze: null,
    setEnabled: (enabled) => set({ enabled }),
    setLastCheckAt: (lastCheckAt) => set({ lastCheckAt }),
    setSnooze: (snooze) => set({ snooze }),
  }),
});
