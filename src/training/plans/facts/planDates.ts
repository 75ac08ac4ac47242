import type { TrainingPlanRow } from "@/records/rows.types";
import { localDateOf } from "@/values/dates";

export function endedDate({ ended_at }: Pick<TrainingPlanRow, "ended_at">): string | null {
  return localDateOf(ended_at);
}

/** The day at which a plan is looked at: an ended one is shown as it stood on its last day. */
export function planReferenceDate(
  plan: Pick<TrainingPlanRow, "status" | "ended_at">,
  today: string,
): string {
  return (plan.status === "ended" && endedDate(plan)) || today;
}
