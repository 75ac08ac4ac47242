import type { EventRecord } from "@/records/eventRecord";
import type { TrainingPlanRow, TrainingPlanWeekRow } from "@/records/rows.types";
import type { Leave } from "@/ui/forms/useSaveGuard";
import type { PlanRunStage } from "../coach/planRunContext.types";
import type { GenerateOptions } from "../generation/generateNextWeek";
import type { PlanPosition } from "../periodization/planPosition";
import type { TrainingBreak } from "../periodization/trainingBreak";
import type { WeekSummary } from "../stored/weekSummary";
import type { PlanRunKind } from "./useTrainingRunStore";

/** A plan with all that belongs to it. */
export interface PlanState {
  plan: TrainingPlanRow | null;
  /** By their index, the latest last. */
  weeks: TrainingPlanWeekRow[];
  /** What the plan leads up to. */
  event: EventRecord | null;
}

/**
 * A plan on a screen, and what can be done with it. The actions that give a flag tell whether their
 * result is stored; their failures are in `alert`, and in `retryable` when only the write failed.
 */
export interface TrainingPlanController extends PlanState {
  /** False until there is an answer. */
  loaded: boolean;
  /** The first read failed: the screen shows a `LoadError` with `reload`. */
  failed: boolean;
  reload(): Promise<void>;

  /** Where the plan stands; an ended one as on its last day. Null without a plan. */
  position: PlanPosition | null;
  latest: TrainingPlanWeekRow | null;
  /** Of the latest week. */
  summary: WeekSummary | null;

  /** What is running for this plan, on whatever screen it was started. */
  busy: PlanRunKind | null;
  stage: PlanRunStage | null;
  cancel(): void;

  /** What the last week that was generated had to leave out. */
  notice: readonly string[];
  /** Why the last week could not be written; `generate()` tries again. */
  retryable: string | null;
  /** The week that still has to be written before another one is planned; `generate()` does it. */
  unwritten: TrainingPlanWeekRow | null;
  /** The user wants the next week without a summary of the latest one. */
  withoutSummary: boolean;
  setWithoutSummary(withoutSummary: boolean): void;
  summaryGateOpen: boolean;
  /** The day from which the next week may be generated; null when it may be now. */
  nextWeekUnlock: string | null;
  /** Both of the above let the next week be generated. */
  gateOpen: boolean;
  showGateSwitch: boolean;
  /** When the latest summary was made, if that was too early. */
  outdatedSummaryAt: string | null;
  /** The break after which a soft restart is offered. */
  breakHint: TrainingBreak | null;

  summarize(extraInfo: string): Promise<boolean>;
  generate(options?: GenerateOptions): Promise<boolean>;
  /** Without an index it is the next week. */
  createEmpty(weekIndex?: number): Promise<boolean>;
  generateAfterBreak(note?: string): Promise<boolean>;
  regenerate(weekIndex: number, note?: string): Promise<boolean>;
  canRegenerate(week: TrainingPlanWeekRow): boolean;
  /** The week has begun: its past days stay. */
  isPartialRegenerate(week: TrainingPlanWeekRow): boolean;
  syncWeek(weekIndex: number): Promise<boolean>;
  /** Asks the user first. */
  clearSynced(weekIndex: number): Promise<boolean>;
  intervalsConnected: boolean;

  /** Asks the user first, and leaves the screen afterwards. */
  endCurrentPlan(): Promise<void>;
  /**
   * For what ends or deletes the plan and then leaves the screen: `work` gives the way out, or `false`
   * to stay, and tells its failures itself. Meanwhile the screen goes on showing the plan as it was.
   */
  closePlan(work: () => Promise<Leave>): Promise<void>;
  /** `closePlan` is at work: the screen takes no presses (`saving` of `ScreenBody`). */
  closing: boolean;

  /** For the screen's `AppAlert`. */
  alert: { title?: string; message: string } | null;
  showAlert(message: string, title?: string): void;
  clearAlert(): void;
}
