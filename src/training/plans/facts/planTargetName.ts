import type { TrainingPlanRow } from "@/records/rows.types";

type PlanTarget = Pick<TrainingPlanRow, "target_kind"> & { target_text?: string | null };

/** What a plan is called: its event, or its goal; empty when its event is gone. */
export function planTargetName(
  { target_kind, target_text }: PlanTarget,
  eventName: string | null,
): string {
  const names = target_kind === "event" ? [eventName, target_text] : [target_text, eventName];
  return names.find(Boolean) ?? "";
}
