import { create } from "zustand";
import type { PlanRunStage } from "../coach/planRunContext.types";

export type PlanRunKind = "generate" | "summarize" | "sync";

interface TrainingRunState {
  /** What is running; null when nothing is. */
  busy: PlanRunKind | null;
  /** The plan that it works on. */
  planId: string | null;
  /** How far it is. */
  stage: PlanRunStage | null;
  cancel: (() => void) | null;
  /** False when something is running already, of whatever plan: then nothing changes. */
  start(busy: PlanRunKind, planId: string, cancel: () => void): boolean;
  setStage(stage: PlanRunStage): void;
  /** Whoever has started comes here in every case. */
  finish(): void;
}

const IDLE = { busy: null, planId: null, stage: null, cancel: null };

/** The one thing in the app that works on a training plan with an AI or with intervals.icu. */
export const useTrainingRunStore = create<TrainingRunState>((set, get) => ({
  ...IDLE,
  start: (busy, planId, cancel) => {
    if (get().busy !== null) return false;
    set({ busy, planId, stage: null, cancel });
    return true;
  },
  setStage: (stage) => set({ stage }),
  finish: () => set(IDLE),
}));
