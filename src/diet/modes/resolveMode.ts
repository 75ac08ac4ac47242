import { calcCutStatus } from "@/diet/cut/calcCutStatus";
import type { DeficitPhase } from "@/diet/cut/deficitForDate";
import type { Profile } from "@/records/profile";
import { DAY_MODES, type DayModeId, type DayModeRules, winningMode } from "./dayModes";
import { windowModesFor } from "./windowModes";

interface ModeInputs {
  profile: Profile;
  phases: readonly DeficitPhase[];
  date: string;
  /** Days before it are archived. */
  archiveCutoff?: string | null;
}

/** The mode of a day out of everything that may set one. */
export function resolveMode({ profile, phases, date, archiveCutoff }: ModeInputs): {
  mode: DayModeId;
  rules: DayModeRules;
} {
  const candidates: [DayModeId, ...DayModeId[]] = ["normal", ...windowModesFor(profile, date)];
  if (archiveCutoff && date < archiveCutoff) candidates.push("archived");

  // A pause for another reason than a break shows as the window that caused it.
  const { phase, reason } = calcCutStatus(phases, profile, date);
  if (phase === "cut") candidates.push("cut");
  if (phase === "maintenance" && reason === "diet_break") candidates.push("diet_break");

  const mode = winningMode(candidates);
  return { mode, rules: DAY_MODES[mode].rules };
}
