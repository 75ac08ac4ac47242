import type { Profile } from "@/records/profile";
import { DAY_MODES, type DayModeRules, type PhaseReason, winningMode } from "./dayModes";
import { getFuelStep } from "./getFuelStep";
import { isInRecoveryWindow } from "./recoveryMode";

/** The modes that the profile puts on a span of days. */
type WindowModeId = "illness" | "pre_event" | "recovery";

/** What pauses a cut on the date, or null. */
export function resolveModeReason(profile: Profile, date: string): PhaseReason | null {
  return windowModeRules(profile, date).phaseReason;
}

/** The rules of the mode that the profile puts on the date. */
export function windowModeRules(profile: Profile, date: string): DayModeRules {
  return DAY_MODES[winningMode(["normal", ...windowModesFor(profile, date)])].rules;
}

export function windowModesFor(profile: Profile, date: string): WindowModeId[] {
  const isRecovering = isInRecoveryWindow(profile, date);
  const modes: WindowModeId[] = [];
  if (isRecovering && profile.recovery_reason === "illness") modes.push("illness");
  if (isPreEventWindowActive(profile, date)) modes.push("pre_event");
  if (isRecovering) modes.push("recovery");
  return modes;
}

export function isPreEventWindowActive(profile: Profile, date: string): boolean {
  const { pre_event_active, pre_event_tier, pre_event_date } = profile;
  return pre_event_active && getFuelStep(pre_event_tier, pre_event_date, date).pauseDeficit;
}

export function isPreEventExpired(profile: Profile, date: string): boolean {
  return profile.pre_event_active && !!profile.pre_event_date && date > profile.pre_event_date;
}
