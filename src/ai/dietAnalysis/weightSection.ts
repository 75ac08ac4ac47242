/*
 * Writes the weight section of the snapshot and works out the figures behind it. Daily entries and
 * the smoothed trend come from the weighings of the period, while the weekly averages are computed
 * beforehand by weeklyWeightAverages from a longer range and passed in.
 */
import { byDate, daysBetweenISO, shiftDay } from "@/values/dates";
import { sum } from "@/values/numbers";
import { joinOrNone, NOT_AVAILABLE, oneDecimal } from "./snapshotValues";

export interface SnapshotWeight {
  date: string;
  weightKg: number;
}

export interface WeeklyWeight {
  weekEnd: string;
  avgKg: number;
}

/** `weights` are those of the period alone. */
export function weightSection(
  weights: readonly SnapshotWeight[],
  weeklyWeights: readonly WeeklyWeight[],
): string[] {
  const daily = [...weights]
    .sort(byDate)
    .map(({ date, weightKg }) => `${date} ${oneDecimal(weightKg)}`);
  const weekly = weeklyWeights.map(
    ({ weekEnd, avgKg }) => `wk ending ${weekEnd} ${oneDecimal(avgKg)}`,
  );
  return [
    "## Weight",
    `Daily entries: ${joinOrNone(daily)}`,
    `Weekly averages (oldest first, up to 8 weeks): ${joinOrNone(weekly)}`,
    `Smoothed trend (EMA, alpha 0.3, over daily entries): ${trendText(weights)}`,
  ];
}

function trendText(weights: readonly SnapshotWeight[]): string {
  const trend = weightTrend(weights);
  if (!trend) return NOT_AVAILABLE;
  const { startKg, endKg, deltaKg, spanDays } = trend;
  // Only the plus has to be added, as oneDecimal writes a minus itself.
  const delta = `${deltaKg > 0 ? "+" : ""}${oneDecimal(deltaKg)}`;
  return `start ${oneDecimal(startKg)} -> end ${oneDecimal(endKg)} kg (${delta} kg in ${spanDays} days)`;
}

const MIN_WEIGHINGS = 3;
/** The share that each new weighing has in the smoothed weight. */
const SMOOTHING = 0.3;

function weightTrend(weights: readonly SnapshotWeight[]) {
  const ordered = [...weights].sort(byDate);
  const first = ordered[0];
  const last = ordered.at(-1);
  // Fewer than three weighings give no trend, and the section shows n/a.
  if (!first || !last || ordered.length < MIN_WEIGHINGS) return null;
  const startKg = first.weightKg;
  // The average starts at the first weighing, so the first step changes nothing. 80, 79 and 78 kg
  // lead to 80, 79.7 and 79.19, a change of -0.81. Each weighing counts as one step, however many
  // days lie between.
  const endKg = ordered.reduce(
    (average, { weightKg }) => SMOOTHING * weightKg + (1 - SMOOTHING) * average,
    startKg,
  );
  const spanDays = daysBetweenISO(first.date, last.date);
  return { startKg, endKg, deltaKg: endKg - startKg, spanDays };
}

/** The means of the weeks that have a weighing, the oldest first; the last week ends on the date. */
export function weeklyWeightAverages(
  weights: readonly SnapshotWeight[],
  endDate: string,
  weeks: number,
): WeeklyWeight[] {
  // With 8 weeks the shifts run from -49 to 0 days in steps of 7, which puts the oldest week
  // first.
  return Array.from({ length: weeks }, (_, index) =>
    shiftDay(endDate, (index + 1 - weeks) * 7),
  ).flatMap((weekEnd) => {
    // Both ends count, so a week has seven days and none belongs to two weeks.
    const weekStart = shiftDay(weekEnd, -6);
    const week = weights.filter(({ date }) => weekStart <= date && date <= weekEnd);
    // A week without weighings is left out instead of dividing by 0, so the result can be shorter
    // than `weeks`.
    if (week.length === 0) return [];
    return { weekEnd, avgKg: sum(week.map(({ weightKg }) => weightKg)) / week.length };
  });
}
