import { createPersistedStore } from "@/platform/storage/createPersistedStore";

/** Sheets that show by themselves until the user asks not to see them again. */
export const HINT_IDS = {
  welcome: "welcome",
  logDishSwipe: "logDishSwipe",
  /** Of the Events tab. */
  plansTab: "plansTab",
  trainingPlan: "trainingPlan",
  planDetail: "planDetail",
} as const;

export type HintId = keyof typeof HINT_IDS;

interface HintsStore {
  dismissed: HintId[];
  dismiss(id: HintId): void;
  restore(id: HintId): void;
  /** Lets every hint show again. */
  reset(): void;
}

export const useHintsStore = createPersistedStore<HintsStore>({
  key: "fenmora-hints",
  create: (set) => ({
    dismissed: [],
    dismiss: (id) =>
      set((state) =>
        state.dismissed.includes(id) ? state : { dismissed: [...state.dismissed, id] },
      ),
    restore: (id) =>
      set((state) =>
        state.dismissed.includes(id)
          ? { dismissed: state.dismissed.filter((other) => other !== id) }
          : state,
      ),
    reset: () => set({ dismissed: [] }),
  }),
});

/** Answers once it is known what the user dismissed before. */
export async function isHintDismissed(id: HintId): Promise<boolean> {
  await useHintsStore.restored;
  return useHintsStore.getState().dismissed.includes(id);
}

export function useHint(id: HintId) {
  const isDismissed = useHintsStore((state) => state.dismissed.includes(id));
  const { dismiss, restore } = useHintsStore.getState();
  return {
    isDismissed,
    dismiss: () => dismiss(id),
    setDismissed: (isWanted: boolean) => (isWanted ? dismiss(id) : restore(id)),
  };
}
