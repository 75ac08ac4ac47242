import { dataBlock } from "@/ai/prompts/dataBlock";
import { truncateForPrompt } from "@/ai/prompts/truncateForPrompt";
import type { SummaryActivity, WeekSummary } from "../stored/weekSummary";

/** Whenever it was made. */
export type WeekReport = Omit<WeekSummary, "generatedAt">;

const MAX_COACH_NOTE_CHARS = 600;

/** What a prompt tells of a past week. */
export function summaryLines(summary: WeekReport): string[] {
  const { planned, activities, aiText } = summary;
  return [
    totalsLine(summary),
    `Planned vs done: ${planned.done} done, ${planned.missed} missed, ${planned.upcoming} upcoming of ${planned.total} planned.`,
    ...activities.flatMap(activityLines),
    ...planned.items
      .filter(({ status }) => status === "missed")
      .map(({ date, sport, name }) => `- missed: ${date} ${sport} "${name}"`),
    ...(aiText
      ? [`Coach note on that week: ${dataBlock(truncateForPrompt(aiText, MAX_COACH_NOTE_CHARS))}`]
      : []),
  ];
}

function totalsLine(summary: WeekReport): string {
  const { weekStart, weekEnd, sessionCount, totalMinutes, totalLoad, avgHr } = summary;
  const sports = Object.entries(summary.minutesBySport)
    .map(([sport, minutes]) => `${sport} ${minutes} min`)
    .join(", ");
  const parts = [
    `${sessionCount} sessions`,
    `${totalMinutes} min total${sports && ` (${sports})`}`,
    `load ${totalLoad}`,
    ...(avgHr ? [`avg HR ${avgHr}`] : []),
  ];
  return `Week ${weekStart} to ${weekEnd}: ${parts.join(", ")}.`;
}

function activityLines(activity: SummaryActivity): string[] {
  const { date, sport, name, minutes, distanceKm, load, avgHr, comments } = activity;
  const parts = [
    `- ${date ?? "?"} ${sport} "${name.replace(/[\r\n]+/g, " ")}" ${minutes} min`,
    ...(distanceKm ? [`${distanceKm} km`] : []),
    ...(load === null ? [] : [`load ${load}`]),
    ...(avgHr ? [`avg HR ${avgHr}`] : []),
  ];
  return [
    parts.join(", "),
    ...comments.map((comment) => `  comment: ${dataBlock(comment.replace(/\s+/g, " "))}`),
  ];
}
