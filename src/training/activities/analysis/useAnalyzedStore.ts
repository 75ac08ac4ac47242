import { createPersistedStore } from "@/platform/storage/createPersistedStore";

interface AnalyzedState {
  /** The activity entries that are known to have an AI analysis on intervals.icu. */
  ids: string[];
  setAnalyzed: (id: string, isAnalyzed: boolean) => void;
}

/** So that a list can mark its activities without asking for each one. */
export const useAnalyzedStore = createPersistedStore<AnalyzedState>({
  key: "fenmora-analyzed",
  create: (set) => ({
    ids: [],
    setAnalyzed: (id, isAnalyzed) =>
      set((state) => {
        if (state.ids.includes(id) === isAnalyzed) return state;
        return { ids: isAnalyzed ? [...state.ids, id] : state.ids.filter((other) => other !== id) };
      }),
  }),
});

export function selectIsAnalyzed(id: string | null | undefined) {
  return ({ ids }: AnalyzedState): boolean => ids.includes(id ?? "");
}
