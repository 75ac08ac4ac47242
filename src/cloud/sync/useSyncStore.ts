import { createPersistedStore } from "@/platform/storage/createPersistedStore";
import { setTimesAfterSync } from "@/values/dates";
import { isTextOrNull } from "@/values/fields";
import { applyOffset } from "./clockOffset";

export interface SyncProgress {
  /** The server's time of the last complete sync; the next one asks for what changed since. */
  lastSyncedAt: string | null;
  /** By how much the server's clock is ahead of the device's. */
  clockOffsetMs: number;
  /** Tells whether that clock was set since this was measured, see `readClockStart`. */
  clockStartMs: number;
  /** On the device's clock: what was changed from then on has not been sent. */
  sentUntil: string | null;
  /** How many barcodes in the library had several foods when this was last looked at. */
  lastDuplicateNoticeCount: number;
  /** On the device's clock: when the whole pool of community foods was last fetched. */
  communityPoolPulledAt: string | null;
}

interface SyncStore extends SyncProgress {
  /** The account with which the device is in step. */
  accountId: string | null;
  /** To be called before the app uses an account; another one starts from nothing. */
  startAccount: (accountId: string) => void;
  recordSync: (lastSyncedAt: string | null, clockOffsetMs: number, sentUntil?: string) => void;
  setClock: (clockOffsetMs: number, clockStartMs: number) => void;
  /** For records with old times that the cloud may not know, such as a file's: all are sent again. */
  forgetSent: () => void;
  recordDuplicateNotice: (count: number) => void;
  markCommunityPoolPulled: (time: string) => void;
  reset: () => void;
}

const NOTHING_SYNCED: SyncProgress = {
  lastSyncedAt: null,
  clockOffsetMs: 0,
  clockStartMs: 0,
  sentUntil: null,
  lastDuplicateNoticeCount: 0,
  communityPoolPulledAt: null,
};

export const useSyncStore = createPersistedStore<SyncStore>({
  key: "fenmora-sync",
  accept: {
    lastSyncedAt: isTextOrNull,
    sentUntil: isTextOrNull,
    communityPoolPulledAt: isTextOrNull,
    accountId: isTextOrNull,
  },
  create: (set) => ({
    ...NOTHING_SYNCED,
    accountId: null,
    startAccount: (accountId) =>
      set((state) => (state.accountId === accountId ? state : { ...NOTHING_SYNCED, accountId })),
    recordSync: (lastSyncedAt, clockOffsetMs, sentUntil) =>
      set((state) => ({
        lastSyncedAt,
        clockOffsetMs,
        sentUntil: sentUntil ?? state.sentUntil,
      })),
    setClock: (clockOffsetMs, clockStartMs) =>
      set((state) => ({
        clockOffsetMs,
        clockStartMs,
        sentUntil:
          state.sentUntil && applyOffset(state.sentUntil, state.clockOffsetMs - clockOffsetMs),
      })),
    forgetSent: () => set({ sentUntil: "" }),
    recordDuplicateNotice: (lastDuplicateNoticeCount) => set({ lastDuplicateNoticeCount }),
    markCommunityPoolPulled: (communityPoolPulledAt) => set({ communityPoolPulledAt }),
    reset: () => set(NOTHING_SYNCED),
  }),
});

// Keeps what `nowIso` gives at least a millisecond after the last sync.
useSyncStore.subscribe(({ lastSyncedAt, clockOffsetMs }) => {
  const serverTime = lastSyncedAt ? applyOffset(lastSyncedAt, 1) : "";
  setTimesAfterSync({ serverTime, deviceTime: applyOffset(serverTime, -clockOffsetMs) });
});
