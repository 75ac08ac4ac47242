import type { CutNudgeKind } from "@/diet/cut/cutNudgeDue";
import { createPersistedStore } from "@/platform/storage/createPersistedStore";

interface CutNudgeState {
  /** Each a cut id and a kind, such as "1700000000000-x:break". */
  dismissed: string[];
  /** True once the dismissals of earlier runs are known. */
  hydrated: boolean;
  dismiss: (cutId: string, kind: CutNudgeKind) => void;
}

/** The suggestions to pause or end a cut that the user has turned away. */
export const useCutNudgeStore = createPersistedStore<CutNudgeState>({
  key: "fenmora-cut-nudge",
  persist: ({ dismissed }) => ({ dismissed }),
  create: (set) => ({
    dismissed: [],
    hydrated: false,
    dismiss: (cutId, kind) =>
      set((state) =>
        selectCutNudgeDismissed(cutId, kind)(state)
          ? state
          : { dismissed: [...state.dismissed, dismissalOf(cutId, kind)] },
      ),
  }),
});

useCutNudgeStore.restored.then(() => useCutNudgeStore.setState({ hydrated: true }));

export function selectCutNudgeDismissed(cutId: string | null, kind: CutNudgeKind) {
  return ({ dismissed }: Pick<CutNudgeState, "dismissed">) =>
    cutId !== null && dismissed.includes(dismissalOf(cutId, kind));
}

export function dismissedCutNudgeKinds(
  state: Pick<CutNudgeState, "dismissed">,
  cutId: string | null,
): CutNudgeKind[] {
  const kinds: CutNudgeKind[] = ["break", "end"];
  return kinds.filter((kind) => selectCutNudgeDismissed(cutId, kind)(state));
}

function dismissalOf(cutId: string, kind: CutNudgeKind): string {
  return `${cutId}:${kind}`;
}
