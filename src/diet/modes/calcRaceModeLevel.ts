/** Burned kcal above which a day is a soft or a hard race day, unless the profile says otherwise. */
export const RACE_SOFT_THRESHOLD_DEFAULT = 2500;
export const RACE_HARD_THRESHOLD_DEFAULT = 5000;

type RaceModeLevel = "hard" | "soft" | "none";

export function calcRaceModeLevel(
  burnedKcal: number,
  softThresholdKcal: number,
  hardThresholdKcal: number,
): RaceModeLevel {
  if (burnedKcal > hardThresholdKcal) return "hard";
  return burnedKcal > softThresholdKcal ? "soft" : "none";
}
