import { listWeeks, setPlanCurrentWeek } from "@/db/tables/trainingPlans";
import type { TrainingPlanWeekRow } from "@/records/rows.types";
import { newId } from "@/values/newId";
import type { PlanRunContext } from "../coach/planRunContext.types";
import { TrainingGenerateError } from "../coach/TrainingGenerateError";
import { listOpenWorkouts } from "../intervals/listOpenWorkouts";
import type { WeekRow } from "../intervals/writeWeek";
import { nextWeekIndex } from "../periodization/nextWeekIndex";
import { weekEndOf, weekStartOf } from "../periodization/planWeeks";
import { type WeekPhase, weekPhase } from "../periodization/weekPhase";
import {
  parseStoredSessions,
  type StoredSession,
  type StoredWeek,
  storedEventIds,
} from "../stored/storedWeek";
import { regenerateMode } from "./regenerateMode";

export interface ChosenWeek extends WeekPhase {
  weekIndex: number;
  weekStart: string;
  weekEnd: string;
  /** What is stored of it so far. */
  stored: StoredWeek | null;
  /** The first day that may still change, in a stored week that has begun or has something done. */
  fromDate: string | null;
  /** The sessions before that day, and those that are done; they stay. */
  kept: StoredSession[];
  /** The workouts on intervals.icu that have to make room. */
  outdatedEventIds: string[];
  /** The latest week before it. */
  previous: TrainingPlanWeekRow | null;
  row: WeekRow;
}

/** The week that a run fills: the one with the index, or else the next. */
export async function chooseWeek(run: PlanRunContext, index?: number): Promise<ChosenWeek> {
  const { db, plan, today } = run;
  if (plan.status !== "active") throw new TrainingGenerateError("planEnded");
  const weeks = await listWeeks(db, plan.id);
  const weekIndex = index ?? nextWeekIndex(plan, weeks, today);
  const weekStart = weekStartOf(plan.start_date, weekIndex);
  const weekEnd = weekEndOf(plan.start_date, weekIndex);
  const phase = phaseOf(run, weekIndex);

  const row = weeks.find(({ week_index }) => week_index === weekIndex);
  const stored = parseStoredSessions(row?.sessions_json);
  const hasBegun = stored !== null && regenerateMode(weekStart, weekEnd, today) === "partial";
  const firstOpenDay = hasBegun ? today : weekStart;
  const { sessions = [], pending_delete_event_ids: pending = [] } = stored ?? {};
  const open = await listOpenWorkouts(db, storedEventIds(stored, firstOpenDay));
  // What waits to go has to, also when it was done since: new workouts may have its id by now.
  const outdatedEventIds = [...new Set([...open, ...pending])];
  const kept = sessions.filter(
    ({ date, eventId }) => date < firstOpenDay || (eventId && !outdatedEventIds.includes(eventId)),
  );
  return {
    ...phase,
    weekIndex,
    weekStart,
    weekEnd,
    stored,
    fromDate: hasBegun || kept.length > 0 ? firstOpenDay : null,
    kept,
    outdatedEventIds,
    previous: weeks.findLast(({ week_index }) => week_index < weekIndex) ?? null,
    row: {
      id: newId(),
      plan_id: plan.id,
      week_index: weekIndex,
      block_index: phase.block,
      phase: phase.phase,
      week_start: weekStart,
      user_id: plan.user_id,
    },
  };
}

export function phaseOf({ plan, target }: PlanRunContext, weekIndex: number): WeekPhase {
  return weekPhase(weekIndex, plan.total_weeks, {
    beginner: plan.level === "beginner",
    longEvent: target.longEvent,
  });
}

/** The plan has come as far as this week. */
export async function advancePlan(
  { db, plan }: PlanRunContext,
  { weekIndex }: ChosenWeek,
): Promise<void> {
  if (weekIndex > plan.current_week) await setPlanCurrentWeek(db, plan.id, weekIndex);
}
