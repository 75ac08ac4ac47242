import { createPersistedStore } from "@/platform/storage/createPersistedStore";

interface WhatsNewStore {
  /** The app's version at the last start. */
  lastSeenVersion: string | null;
  /** Which built-in food list was seeded last. */
  systemFoodsStamp: string | null;
  /** The id of the food list file that was downloaded last. */
  remoteSystemFoodsStamp: string | null;
  setLastSeenVersion: (version: string | null) => void;
  setSystemFoodsStamp: (stamp: string | null) => void;
  setRemoteSystemFoodsStamp: (stamp: string | null) => void;
}

/** What of the app's content this installation has already taken in. */
export const useWhatsNewStore = createPersistedStore<WhatsNewStore>({
  key: "whats-new-storage",
  create: (set) => ({
    lastSeenVersion: null,
    systemFoodsStamp: null,
    remoteSystemFoodsStamp: null,
    setLastSeenVersion: (lastSeenVersion) => set({ lastSeenVersion }),
    setSystemFoodsStamp: (systemFoodsStamp) => set({ systemFoodsStamp }),
    setRemoteSystemFoodsStamp: (remoteSystemFoodsStamp) => set({ remoteSystemFoodsStamp }),
  }),
});
