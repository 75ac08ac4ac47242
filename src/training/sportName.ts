import type { TFunction } from "i18next";
import { SESSION_SPORTS } from "./sessions/sessionDraft";

/** As the forms call it; the stored name for a sport that they don't offer. */
export function sportName(sport: string | null, t: TFunction): string | null {
  const offered = SESSION_SPORTS.find(({ value }) => value === sport);
  return offered ? t(offered.labelKey) : sport;
}
