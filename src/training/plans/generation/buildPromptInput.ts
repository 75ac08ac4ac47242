import { listUpcomingEvents } from "@/db/tables/events";
import { shiftDay } from "@/values/dates";
import { sum } from "@/values/numbers";
import type { LoadedAttachments } from "../attachments/attachment.types";
import { parseAttachments } from "../attachments/loadAttachmentTexts";
import type { PlanRunContext } from "../coach/planRunContext.types";
import type { TrainingPromptInput } from "../coach/trainingPrompt.types";
import { listBEvents } from "../periodization/listBEvents";
import { storedWeekEnd, weekDayCount } from "../periodization/planWeeks";
import { breakOverlaps, type PromptBreak, toPromptBreak } from "../periodization/trainingBreak";
import { volumeTarget, volumeTargetPercent } from "../periodization/weekVolume";
import { PLAN_LEVELS } from "../planLevels";
import { parsePlanSports } from "../stored/planSportsJson";
import { parseStoredSessions } from "../stored/storedWeek";
import { parseStoredSummary } from "../stored/weekSummary";
import type { ChosenWeek } from "./chooseWeek";
import type { GenerateOptions } from "./generateNextWeek";

/** A shorter week says too little about the hours of a normal one. */
const MIN_DAYS_TO_COMPARE = 4;

/** All that the coach is told of a week, and the files that it doesn't get to see. */
export async function buildPromptInput(
  run: PlanRunContext,
  week: ChosenWeek,
  { userNote, returnFromBreak }: GenerateOptions,
): Promise<{ input: TrainingPromptInput; skipped: LoadedAttachments["skipped"] }> {
  const { plan, today, profile, deficitKcal, target, language } = run;
  const { phase, weekInBlock } = week;
  const { attachments, skipped } = await loadAttachments(run);
  const input: TrainingPromptInput = {
    profile,
    deficitKcal,
    target,
    language,
    attachments,
    phase,
    weekInBlock,
    block: week.block,
    level: PLAN_LEVELS.find((level) => level === plan.level) ?? "intermediate",
    hoursPerWeek: plan.hours_per_week,
    sports: parsePlanSports(plan.sports_json),
    availabilityNote: plan.availability_note,
    userNote: userNote ?? null,
    bEvents: await loadBEvents(run, week),
    weekIndex: week.weekIndex,
    totalWeeks: plan.total_weeks,
    volumeTargetHours:
      plan.hours_per_week === null
        ? null
        : volumeTarget(phase, plan.hours_per_week, previousHours(week), weekInBlock),
    volumeTargetPercent: volumeTargetPercent(phase, weekInBlock),
    weekStart: week.weekStart,
    weekEnd: week.weekEnd,
    planFromDate: week.fromDate,
    keptSessions: week.kept.map(({ date, sport, duration_min, name }) => ({
      date,
      sport,
      name,
      durationMin: duration_min,
    })),
    returnFromBreak: returnFromBreak ? toPromptBreak(returnFromBreak, today) : null,
    recentBreak: returnFromBreak ? null : recentBreak(run, week),
    previousSummary: parseStoredSummary(week.previous?.summary_json),
  };
  return { input, skipped };
}

async function loadAttachments({
  plan,
  loadAttachments: load,
}: PlanRunContext): Promise<LoadedAttachments> {
  const entries = parseAttachments(plan.attachments_json);
  return entries.length > 0 ? load(entries) : { attachments: [], skipped: [] };
}

async function loadBEvents({ db, plan }: PlanRunContext, { weekStart }: ChosenWeek) {
  const events = await listUpcomingEvents(db, weekStart);
  return listBEvents(events, plan.start_date, plan.event_date, plan.target_event_id).map(
    ({ name, date, long_event, is_race }) => ({
      name,
      date,
      longEvent: long_event,
      isRace: is_race,
    }),
  );
}

/** What the week before carried, as if it had been a full one. */
function previousHours({ previous }: ChosenWeek): number | null {
  const sessions = parseStoredSessions(previous?.sessions_json)?.sessions ?? [];
  if (!previous || sessions.length === 0) return null;
  const days = weekDayCount(previous.week_start, storedWeekEnd(previous));
  if (days < MIN_DAYS_TO_COMPARE) return null;
  const minutes = sum(sessions.map(({ duration_min }) => duration_min));
  return ((minutes / 60) * 7) / days;
}

function recentBreak(
  { recoveryBreak, today }: PlanRunContext,
  { weekStart }: ChosenWeek,
): PromptBreak | null {
  const [from, to] = [shiftDay(weekStart, -7), shiftDay(weekStart, -1)];
  return recoveryBreak && breakOverlaps(recoveryBreak, from, to, today)
    ? toPromptBreak(recoveryBreak, today)
    : null;
}
