import type { DatedWeight } from "@/db/tables/weightEntries";
import { shiftDay } from "@/values/dates";

/** The loss of body weight per week, in percent, above which a cut is too fast. */
const CUT_MAX_LOSS_PCT_PER_WEEK = 1;

const MIN_WEIGHINGS_PER_WEEK = 3;

/** The last seven days against the seven before; null without enough weighings. */
export function calcWeeklyLossPct(weighings: readonly DatedWeight[], date: string): number | null {
  const recentKg = meanWeightKg(weighings, shiftDay(date, -6), date);
  const earlierKg = meanWeightKg(weighings, shiftDay(date, -13), shiftDay(date, -7));
  if (recentKg === null || earlierKg === null || earlierKg <= 0) return null;
  return ((earlierKg - recentKg) / earlierKg) * 100;
}

function meanWeightKg(weighings: readonly DatedWeight[], from: string, to: string): number | null {
  const week = weighings.filter(({ date }) => from <= date && date <= to);
  if (week.length < MIN_WEIGHINGS_PER_WEEK) return null;
  return week.reduce((sum, { weight_kg }) => sum + weight_kg, 0) / week.length;
}

export function exceedsSafeLossRate(lossPct: number | null): boolean {
  return lossPct !== null && lossPct > CUT_MAX_LOSS_PCT_PER_WEEK;
}
