import type { TFunction } from "i18next";

/** Those that the forms offer, as the training platform names them. */
export const SESSION_SPORTS = [
  { value: "Run", labelKey: "events.sessions.sport.run" },
  { value: "Ride", labelKey: "events.sessions.sport.ride" },
  { value: "Swim", labelKey: "events.sessions.sport.swim" },
  { value: "WeightTraining", labelKey: "events.sessions.sport.strength" },
  { value: "Other", labelKey: "events.sessions.sport.other" },
] as const;

/** As the forms call it; the stored name for a sport that they don't offer. */
export function sportName(sport: string | null, t: TFunction): string | null {
  const offered = SESSION_SPORTS.find(({ value }) => value === sport);
  return offered ? t(offered.labelKey) : sport;
}
