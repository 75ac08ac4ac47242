import { createPersistedStore } from "@/platform/storage/createPersistedStore";
import { isTextOrNull } from "@/values/fields";

interface PushTargetStore {
  /** The id under which the account knows this phone; null while it doesn't. */
  targetId: string | null;
  setTargetId: (targetId: string | null) => void;
}

export const usePushTargetStore = createPersistedStore<PushTargetStore>({
  key: "push-target-storage",
  accept: { targetId: isTextOrNull },
  create: (set) => ({
    targetId: null,
    setTargetId: (targetId) => set({ targetId }),
  }),
});
