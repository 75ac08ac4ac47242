import { getPlan, listWeeks } from "@/db/tables/trainingPlans";
import { byDate, nowIso } from "@/values/dates";
import { sum } from "@/values/numbers";
import type { LoadedAttachments } from "../attachments/attachment.types";
import { buildTrainingPrompt } from "../coach/buildTrainingPrompt";
import type { ParsedSession } from "../coach/parseTrainingResponse";
import type { PlanRunContext } from "../coach/planRunContext.types";
import { TrainingGenerateError } from "../coach/TrainingGenerateError";
import { weekToWrite } from "../gates/nextWeekGates";
import { loadEnergyHistory } from "../intervals/loadEnergyHistory";
import { storeWeek, type WeekRow, writeWeek } from "../intervals/writeWeek";
import type { TrainingBreak } from "../periodization/trainingBreak";
import type { PhaseName } from "../periodization/weekPhase";
import { isStoredWeekSynced, type StoredSession, type StoredWeek } from "../stored/storedWeek";
import { workoutIdPrefix } from "../stored/workoutIdPrefix";
import { askForWeek } from "./askForWeek";
import { buildPromptInput } from "./buildPromptInput";
import { advancePlan, type ChosenWeek, chooseWeek } from "./chooseWeek";

export interface GenerateOptions {
  /** Without one it is the week that still has to be written, or else the next. */
  weekIndex?: number;
  /** What the athlete wishes for the week. */
  userNote?: string;
  /** The week is a soft restart after it. */
  returnFromBreak?: TrainingBreak;
}

export interface GeneratedWeek {
  weekIndex: number;
  weekStart: string;
  weekEnd: string;
  phase: PhaseName;
  weekSummary: string;
  sessions: StoredSession[];
  /** How many sessions of the coach's reply were no good. */
  dropped: number;
  repaired: boolean;
  warnings: string[];
  /** The coach was asked twice. */
  retried: boolean;
  /** The week was only written again. */
  reusedAi: boolean;
  attachmentsSkipped: LoadedAttachments["skipped"];
}

/**
 * Has the coach plan a week and stores it. One that stood in the calendar of intervals.icu is written
 * there at once; any other waits for `syncWeekToIntervals`. A week whose write has failed is only
 * written again, unless it is asked for by its index. Fails with a `TrainingGenerateError`.
 */
export async function generateNextWeek(
  run: PlanRunContext,
  options: GenerateOptions = {},
): Promise<GeneratedWeek> {
  const due =
    options.weekIndex === undefined
      ? weekToWrite(await listWeeks(run.db, run.plan.id), run.intervals !== null)
      : null;
  const chosen = await chooseWeek(run, due?.week_index ?? options.weekIndex);
  const { stored, row, weekIndex } = chosen;
  const unwritten = due && stored;
  if (!unwritten && !run.provider) throw new TrainingGenerateError("noProvider");
  if (isStoredWeekSynced(stored) && !run.intervals) throw new TrainingGenerateError("noIntervals");
  const target = belongsInCalendar(stored) ? run.intervals : null;
  // The coach takes its time, too.
  const history = target && loadEnergyHistory(run, target);

  const planned = unwritten
    ? { week: unwritten, retried: false, skipped: [] }
    : await planWeek(run, chosen, options);
  let { week } = planned;
  if (target && history) {
    const samples = await history;
    if (run.signal.aborted) throw new TrainingGenerateError("cancelled", { weekIndex });
    week = await writeWeek(run, { credentials: target, row, week, history: samples });
  }
  await advancePlan(run, chosen);

  const { weekStart, weekEnd, phase } = chosen;
  const { sessions, dropped, repaired, warnings } = week;
  return {
    weekIndex,
    weekStart,
    weekEnd,
    phase,
    sessions,
    dropped,
    repaired,
    warnings,
    weekSummary: week.week_summary,
    retried: planned.retried,
    reusedAi: unwritten !== null,
    attachmentsSkipped: planned.skipped,
  };
}

async function planWeek(run: PlanRunContext, chosen: ChosenWeek, options: GenerateOptions) {
  const { weekStart, weekEnd, fromDate, kept, outdatedEventIds, stored, row } = chosen;
  const { input, skipped } = await buildPromptInput(run, chosen, options);
  const reply = await askForWeek(run, buildTrainingPrompt(input), {
    weekStart,
    weekEnd,
    fromDate,
    keptMinutes: sum(kept.map(({ duration_min }) => duration_min)),
    hoursPerWeek: input.hoursPerWeek,
    sports: input.sports,
  });
  const planned = withExternalIds(reply.sessions, run.plan.id, chosen);
  const sessions = [...kept, ...planned].sort(byDate);
  const week: StoredWeek = {
    version: 1,
    week_summary: reply.week_summary,
    // It has failed until it is written: the app may be closed in between.
    intervals_status: belongsInCalendar(stored) ? "failed" : "not_synced",
    repaired: sessions.some(({ repaired }) => repaired),
    dropped: reply.dropped,
    warnings: reply.warnings.slice(0, MAX_WARNINGS),
    sessions,
    ...(options.returnFromBreak && { return_from_break: options.returnFromBreak }),
    ...(outdatedEventIds.length > 0 && { pending_delete_event_ids: outdatedEventIds }),
  };
  await storeNewWeek(run, row, week);
  return { week, retried: reply.retried, skipped };
}

const MAX_WARNINGS = 10;

/** Whether the week stands there, or an earlier version of it that a write should have replaced. */
function belongsInCalendar(stored: StoredWeek | null): boolean {
  return isStoredWeekSynced(stored) || stored?.intervals_status === "failed";
}

/** Another phone may have ended the plan, or deleted it, while the coach was thinking. */
function storeNewWeek({ db, plan }: PlanRunContext, row: WeekRow, week: StoredWeek): Promise<void> {
  return db.transaction(async (tx) => {
    const stored = await getPlan(tx, plan.id);
    if (stored?.status !== "active") throw new TrainingGenerateError("planEnded");
    await storeWeek(tx, { ...row, generated_at: nowIso() }, week);
  });
}

/** By date, and numbered on from the sessions that stay. */
function withExternalIds(
  sessions: readonly ParsedSession[],
  planId: string,
  { weekIndex, kept }: ChosenWeek,
): StoredSession[] {
  const usedNumbers = kept.map(({ externalId }) => Number(/-(\d+)$/.exec(externalId)?.[1] ?? 0));
  const first = Math.max(kept.length, ...usedNumbers.map((number) => number + 1));
  return [...sessions].sort(byDate).map((session, index) => ({
    ...session,
    externalId: `${workoutIdPrefix(planId, weekIndex)}${first + index}`,
    eventId: null,
  }));
}
