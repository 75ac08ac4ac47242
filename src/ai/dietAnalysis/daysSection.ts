/*
 * Writes the day table of the snapshot, followed by the averages and the counts of logged days and
 * of days over target. Each day gets a row, but only logged days enter the averages and counts,
 * because an unlogged day says nothing about what was eaten. The fixed sentences in between tell
 * the AI how the figures are defined, so they must change together with the calculations.
 */
import type { AnalysisDay } from "@/diet/targets/buildAnalysisDays";
import { isFiniteNumber, sum } from "@/values/numbers";
import { NOT_AVAILABLE, whole } from "./snapshotValues";

interface SnapshotMacros {
  fatG: number;
  carbsG: number;
  proteinG: number;
  fiberG: number;
}

export interface SnapshotDay extends Omit<AnalysisDay, "eaten" | "target"> {
  eaten: SnapshotMacros;
  target: SnapshotMacros | null;
}

/**
 * This order sets the macro columns of the table and the destructuring in averagesLine. Reordering
 * it alone would put figures under the wrong names.
 */
const MACRO_KEYS = ["fatG", "carbsG", "proteinG", "fiberG"] as const;

export function daysSection(days: readonly SnapshotDay[]): string[] {
  const logged = days.filter((day) => day.logged);
  // A day exactly on its target is not over it, and neither is a day without a target.
  const over = logged.filter(
    ({ eatenKcal, targetKcal }) => targetKcal !== null && eatenKcal > targetKcal,
  );
  return [
    "## Days",
    "Deficit = TDEE + burned - eaten. Unlogged days are excluded from averages.",
    "| Date | Logged | Eaten kcal | Target kcal | Deficit | Burned | Fat g (eaten/target) | Carbs g | Protein g | Fibre g |",
    "|------|--------|-----------:|------------:|--------:|-------:|----|----|----|----|",
    ...days.map(dayRow),
    averagesLine(logged),
    `Logged days: ${logged.length}/${days.length}. Days over target: ${over.length}.`,
    "Target kcal already includes the day's burned kcal. Carbs targets exclude the extra carbs the app adds on activity days, so on those days eating more carbs than the target is expected.",
  ];
}

function dayRow(day: SnapshotDay): string {
  const { date, logged, targetKcal, eaten, target } = day;
  // An unlogged day shows n/a instead of figures that would read as a day of fasting. Its target
  // kcal stay visible.
  const unlessUnlogged = (text: string) => (logged ? text : NOT_AVAILABLE);
  const cells = [
    date,
    logged ? "yes" : "no",
    unlessUnlogged(whole(day.eatenKcal)),
    whole(targetKcal),
    whole(deficitOf(day)),
    unlessUnlogged(whole(day.burnedKcal)),
    ...MACRO_KEYS.map((key) =>
      unlessUnlogged(
        isFiniteNumber(eaten[key])
          ? `${whole(eaten[key])}/${whole(target?.[key] ?? null)}`
          : NOT_AVAILABLE,
      ),
    ),
  ];
  return `| ${cells.join(" | ")} |`;
}

/** What the day took off the body's energy; null when that is not known. */
function deficitOf({ logged, tdee, burnedKcal, eatenKcal }: SnapshotDay): number | null {
  // A TDEE of 2400 with 613 burned and 130 eaten gives 2883; a surplus comes out below 0.
  return logged && isFiniteNumber(tdee) ? tdee + burnedKcal - eatenKcal : null;
}

function averagesLine(logged: readonly SnapshotDay[]): string {
  const start = `Averages over logged days (N=${logged.length}):`;
  if (logged.length === 0) return `${start} ${NOT_AVAILABLE}.`;
  const [fat, carbs, protein, fiber] = MACRO_KEYS.map((key) =>
    whole(mean(logged.map(({ eaten }) => eaten[key]))),
  );
  const eaten = whole(mean(logged.map(({ eatenKcal }) => eatenKcal)));
  // Days without a known TDEE are left out here, so this mean can rest on fewer days than the N at
  // the start of the line. With none left the mean is not a number and is written as n/a.
  const deficit = whole(mean(logged.map(deficitOf).filter(isFiniteNumber)));
  return `${start} eaten ${eaten}, deficit ${deficit}, fat ${fat}, carbs ${carbs}, protein ${protein}, fibre ${fiber}.`;
}

/** Not a number for an empty list. */
function mean(values: readonly number[]): number {
  return sum(values) / values.length;
}
