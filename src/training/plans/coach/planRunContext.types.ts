import type { AiProvider } from "@/db/tables/aiProviders";
import type { Language } from "@/i18n/i18n";
import type { Database } from "@/platform/database/database.types";
import type { TrainingPlanRow } from "@/records/rows.types";
import type { IntervalsCredentials } from "@/training/intervals/useIntervalsConnection";
import type { LoadedAttachments, PlanAttachmentMeta } from "../attachments/attachment.types";
import type { TrainingBreak } from "../periodization/trainingBreak";
import type { PromptProfile, PromptTarget } from "./trainingPrompt.types";

export type PlanRunStage = "generating" | "retrying" | "writing";

/** All that a run needs which generates, summarizes or syncs a week of a plan. */
export interface PlanRunContext {
  db: Database;
  plan: TrainingPlanRow;
  provider: AiProvider | null;
  /** Null while intervals.icu isn't connected. */
  intervals: IntervalsCredentials | null;
  today: string;
  /** The language in which the coach writes to the user. */
  language: Language;
  target: PromptTarget;
  profile: PromptProfile | null;
  deficitKcal: number | null;
  recoveryBreak: TrainingBreak | null;
  loadAttachments(entries: readonly PlanAttachmentMeta[]): Promise<LoadedAttachments>;
  /** The user may cancel the run. */
  signal: AbortSignal;
  onStage(stage: PlanRunStage): void;
}
