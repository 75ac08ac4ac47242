import { resolveModeReason } from "@/diet/modes/windowModes";
import type { Profile } from "@/records/profile";
import { shiftDay } from "@/values/dates";
import { calcCutStatus, cutPlan } from "./calcCutStatus";
import { type DeficitPhase, phaseOfDate } from "./deficitForDate";

export type CutNudgeKind = "break" | "end";

/** A reminder to take a diet break or to end the cut. */
export interface CutNudge {
  kind: CutNudgeKind;
  date: string;
}

/** The next reminder of the cut, on the date or later. */
export function cutNudgeDue(
  phases: readonly DeficitPhase[],
  profile: Profile,
  date: string,
  dismissedKinds: readonly CutNudgeKind[] = [],
): CutNudge | null {
  const nudge = nextNudge(phases, profile, date, dismissedKinds);
  // On such a day the cut pauses by itself.
  return nudge && resolveModeReason(profile, nudge.date) ? null : nudge;
}

function nextNudge(
  phases: readonly DeficitPhase[],
  profile: Profile,
  date: string,
  dismissedKinds: readonly CutNudgeKind[],
): CutNudge | null {
  const phase = phaseOfDate(phases, date);
  if (phase?.kind !== "deficit") return null;

  const { plannedWeeks, breakEveryWeeks } = cutPlan(profile);
  const { deficitDays } = calcCutStatus(phases, profile, date);
  const endDate = shiftDay(date, Math.max(0, plannedWeeks * 7 - deficitDays));
  const breakDue = shiftDay(phase.start_date, breakEveryWeeks * 7);
  const breakDate = breakDue < date ? date : breakDue;

  if (profile.cut_breaks_enabled && !dismissedKinds.includes("break") && breakDate < endDate) {
    return { kind: "break", date: breakDate };
  }
  return dismissedKinds.includes("end") ? null : { kind: "end", date: endDate };
}
