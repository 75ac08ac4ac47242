import type { TrainingPlanWeekRow } from "@/records/rows.types";
import { localDateOf } from "@/values/dates";
import { storedWeekEnd } from "../periodization/planWeeks";
import { parseStoredSummary, type WeekSummary } from "../stored/weekSummary";

/** An outdated summary was made before the week's last day. */
type SummaryFreshness = "none" | "outdated" | "fresh";

export function weekSummaryOf(
  week: Pick<TrainingPlanWeekRow, "summary_json"> | null | undefined,
): WeekSummary | null {
  return parseStoredSummary(week?.summary_json);
}

export function summaryFreshness(summary: WeekSummary | null, weekEnd: string): SummaryFreshness {
  if (!summary) return "none";
  const madeOn = localDateOf(summary.generatedAt);
  return madeOn && madeOn < weekEnd ? "outdated" : "fresh";
}

export function latestSummaryFreshness(
  weeks: readonly Pick<TrainingPlanWeekRow, "summary_json" | "week_start">[],
): SummaryFreshness {
  const latest = weeks.at(-1);
  return latest ? summaryFreshness(weekSummaryOf(latest), storedWeekEnd(latest)) : "none";
}
