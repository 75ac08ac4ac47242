import type { CutStatus } from "@/diet/cut/calcCutStatus";
import type { Profile } from "@/records/profile";
import { shiftDay } from "@/values/dates";
import { postEventRecoveryPatch } from "./postEventRecoveryPatch";
import { isInRecoveryWindow } from "./recoveryMode";

/** What follows a pause of the diet. */
export interface NextStep {
  mode: "recovery" | "illness" | "cut";
  /** The last day of a recovery or an illness. */
  until?: string | null;
  /** The first day of the resumed cut. */
  from?: string | null;
}

export function afterEventSteps(
  profile: Profile,
  status: Pick<CutStatus, "phase">,
  today: string,
): NextStep[] {
  const recovery = recoveryAfterEvent(profile, today);
  const steps: NextStep[] = recovery ? [recovery] : [];
  if (status.phase === "maintenance") steps.push({ mode: "cut" });
  return steps;
}

function recoveryAfterEvent(profile: Profile, today: string): NextStep | null {
  const { pre_event_date: eventDate, recovery_reason, recovery_end_date } = profile;
  if (eventDate && isInRecoveryWindow(profile, shiftDay(eventDate, 1))) {
    const mode = recovery_reason === "illness" ? "illness" : "recovery";
    return { mode, until: recovery_end_date };
  }
  const patch = postEventRecoveryPatch(profile, today);
  return patch && { mode: "recovery", until: patch.recovery_end_date };
}

export function afterRecoverySteps(profile: Profile, status: Pick<CutStatus, "phase">): NextStep[] {
  if (!profile.recovery_mode_active || status.phase !== "maintenance") return [];
  const { recovery_reason, recovery_end_date: end } = profile;
  const isEndKnown = recovery_reason !== "illness" && end;
  return [{ mode: "cut", from: isEndKnown ? shiftDay(end, 1) : null }];
}
