import type { TFunction } from "i18next";
import type { TrainingPlanWeekRow } from "@/records/rows.types";

/** A phase that this version of the app doesn't know keeps its own word. */
export function phaseLabel(t: TFunction, phase: TrainingPlanWeekRow["phase"]): string {
  return t(`trainings.plan.phase.${phase}`, { defaultValue: phase });
}
