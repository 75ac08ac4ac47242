import { listWeeks, upsertWeek } from "@/db/tables/trainingPlans";
import { nowIso } from "@/values/dates";
import { newId } from "@/values/newId";
import { askCoach } from "../coach/askCoach";
import type { PlanRunContext } from "../coach/planRunContext.types";
import { TrainingGenerateError } from "../coach/TrainingGenerateError";
import { phaseOf } from "../generation/chooseWeek";
import { askPlatform } from "../intervals/askPlatform";
import { weekEndOf, weekStartOf } from "../periodization/planWeeks";
import { parseStoredSessions } from "../stored/storedWeek";
import type { WeekSummary } from "../stored/weekSummary";
import { isOfOtherPlan, workoutIdPrefix } from "../stored/workoutIdPrefix";
import { buildSummaryPrompt } from "./buildSummaryPrompt";
import { buildWeekSummary } from "./buildWeekSummary";
import { fetchWeekHistory } from "./fetchWeekHistory";
import { plannedFromStored, withMarks } from "./plannedFromStored";

interface SummarizeOptions {
  /** The latest week without one. */
  weekIndex?: number;
  /** Whether the coach looks back on it; by default when there is a provider. */
  withAi?: boolean;
  /** What the athlete has to say about the week. */
  extraInfo?: string;
}

interface SummarizedWeek {
  weekIndex: number;
  summary: WeekSummary;
  /** Why the summary has no text of the coach, though it was asked. */
  aiError: TrainingGenerateError | null;
}

/**
 * Stores what was really done in a week. It is kept also when the coach has nothing to say on it. Fails
 * with a `TrainingGenerateError`.
 */
export async function summarizeWeek(
  run: PlanRunContext,
  { weekIndex: index, withAi = run.provider !== null, extraInfo = "" }: SummarizeOptions = {},
): Promise<SummarizedWeek> {
  const { db, plan, intervals, signal, today, language } = run;
  if (!intervals) throw new TrainingGenerateError("noIntervals");
  if (withAi && !run.provider) throw new TrainingGenerateError("noProvider");
  const weeks = await listWeeks(db, plan.id);
  const weekIndex = index ?? weeks.at(-1)?.week_index;
  if (weekIndex === undefined) throw new TrainingGenerateError("noWeek");
  const stored = weeks.find(({ week_index }) => week_index === weekIndex);
  const weekStart = weekStartOf(plan.start_date, weekIndex);
  const weekEnd = weekEndOf(plan.start_date, weekIndex);

  if (signal.aborted) throw new TrainingGenerateError("cancelled", { weekIndex });
  const history = await askPlatform({ signal, code: "intervals", weekIndex }, () =>
    fetchWeekHistory(intervals, weekStart, weekEnd, signal),
  );
  const marked = await withMarks(
    db,
    plannedFromStored(
      workoutIdPrefix(plan.id, weekIndex),
      parseStoredSessions(stored?.sessions_json),
      history,
    ),
  );
  // What an ended plan has left in the calendar is no longer planned, unless it was done.
  const planned = marked.filter(
    ({ pairedActivityId, manualDone, externalId }) =>
      pairedActivityId || manualDone || !isOfOtherPlan(externalId, plan.id),
  );
  const { activities, comments } = history;
  const facts = buildWeekSummary({ weekStart, weekEnd, activities, comments, planned, today });

  let aiText: string | undefined;
  let aiError: TrainingGenerateError | null = null;
  if (withAi) {
    const prompt = buildSummaryPrompt({ summary: facts, history, extraInfo, language });
    try {
      aiText = (await askCoach(run, "summary", prompt, weekIndex)).trim() || undefined;
    } catch (error) {
      if (!(error instanceof TrainingGenerateError) || error.code === "cancelled") throw error;
      aiError = error;
    }
  }

  const summary: WeekSummary = { ...facts, aiText, generatedAt: nowIso() };
  const { phase, block } = phaseOf(run, weekIndex);
  await upsertWeek(db, {
    id: newId(),
    plan_id: plan.id,
    week_index: weekIndex,
    block_index: block,
    phase: stored?.phase ?? phase,
    week_start: weekStart,
    user_id: plan.user_id,
    summary_json: JSON.stringify(summary),
  });
  return { weekIndex, summary, aiError };
}
