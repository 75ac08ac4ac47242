import { createPersistedStore } from "@/platform/storage/createPersistedStore";

interface CarryOverState {
  /** Whether the last days change today's target. */
  enabled: boolean;
  toggle: () => void;
}

export const useCarryOverStore = createPersistedStore<CarryOverState>({
  key: "fenmora-carry-over",
  create: (set) => ({
    enabled: true,
    toggle: () => set(({ enabled }) => ({ enabled: !enabled })),
  }),
});
