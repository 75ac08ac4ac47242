import { logFailure } from "@/platform/logFailure";
import type { TrainingPlanRow } from "@/records/rows.types";
import { createSeasonMarker, type SeasonMarker } from "@/training/intervals/api/plannedWorkouts";
import type { IntervalsCredentials } from "@/training/intervals/useIntervalsConnection";
import { shiftDay } from "@/values/dates";

/*
 * Two entries in the calendar of intervals.icu stand around a plan. Its owner sees them there, so their
 * words are the same in every language of the app. Neither function ever fails: they tell whether the
 * entry was written.
 */

type Plan = Pick<TrainingPlanRow, "id" | "start_date">;

export function pushPlanSeasonStart(
  credentials: IntervalsCredentials,
  plan: Plan,
  target: string,
): Promise<boolean> {
  return push(credentials, {
    externalId: seasonStartExternalId(plan.id),
    date: plan.start_date,
    name: seasonName(target),
  });
}

export function pushPlanSeasonEnd(
  credentials: IntervalsCredentials,
  plan: Plan,
  endDate: string,
  target: string,
): Promise<boolean> {
  const lastDay = endDate > plan.start_date ? endDate : plan.start_date;
  return push(credentials, {
    externalId: seasonEndExternalId(plan.id),
    date: shiftDay(lastDay, 1),
    name: afterSeasonName(target),
  });
}

function seasonName(target: string): string {
  return ["Fenmora", target.trim()].filter(Boolean).join(": ");
}

function afterSeasonName(target: string): string {
  return `Fenmora: After ${target.trim() || "plan"}`;
}

function seasonStartExternalId(planId: string): string {
  return `fenmora-season-${planId}-start`;
}

function seasonEndExternalId(planId: string): string {
  return `fenmora-season-${planId}-end`;
}

async function push(
  { apiKey, athleteId }: IntervalsCredentials,
  marker: SeasonMarker,
): Promise<boolean> {
  try {
    await createSeasonMarker(apiKey, athleteId, marker);
    return true;
  } catch (error) {
    logFailure("Writing a season marker")(error);
    return false;
  }
}
