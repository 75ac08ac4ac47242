import { createPersistedStore } from "@/platform/storage/createPersistedStore";

interface PlannedKcalState {
  /** Whether today's open sessions count as burned already. */
  enabled: boolean;
  toggle: () => void;
}

export const usePlannedKcalStore = createPersistedStore<PlannedKcalState>({
  key: "planned-kcal-storage",
  create: (set) => ({
    enabled: false,
    toggle: () => set(({ enabled }) => ({ enabled: !enabled })),
  }),
});
