import { createPersistedStore } from "@/platform/storage/createPersistedStore";
import { isTextOrNull } from "@/values/fields";

interface ArchiveStore {
  /** The day on which old food was last folded into daily totals. */
  lastArchivedDate: string | null;
  recordArchived: (date: string) => void;
  reset: () => void;
}

export const useArchiveStore = createPersistedStore<ArchiveStore>({
  key: "fenmora-archive",
  accept: { lastArchivedDate: isTextOrNull },
  create: (set) => ({
    lastArchivedDate: null,
    recordArchived: (lastArchivedDate) => set({ lastArchivedDate }),
    reset: () => set({ lastArchivedDate: null }),
  }),
});
