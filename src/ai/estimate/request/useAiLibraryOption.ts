import { useDatabase } from "@/db/live/DatabaseProvider";
import { getFoodLibrary } from "@/db/tables/foodLibrary";
import { createPersistedStore } from "@/platform/storage/createPersistedStore";
import type { FoodLibraryRow } from "@/records/rows.types";

interface AiLibraryState {
  enabled: boolean;
  setEnabled: (enabled: boolean) => void;
}

/** Whether foods of the library go along with a description. */
const useAiLibraryStore = createPersistedStore<AiLibraryState>({
  key: "fenmora-ai-library",
  create: (set) => ({
    enabled: true,
    setEnabled: (enabled) => set(() => ({ enabled })),
  }),
});

export function useAiLibraryOption() {
  const db = useDatabase();
  const { enabled, setEnabled } = useAiLibraryStore();
  return {
    enabled,
    setEnabled,
    /** The foods to choose from; none when the user has switched that off. */
    loadLibrary: async (): Promise<FoodLibraryRow[]> => {
      await useAiLibraryStore.restored;
      return useAiLibraryStore.getState().enabled ? getFoodLibrary(db) : [];
    },
  };
}
