import type { SummarySport } from "../stored/weekSummary";

/** From a sport of a plan, or a type of activity of intervals.icu. */
export function toSummarySport(text: string | null | undefined): SummarySport {
  const name = (text ?? "").toLowerCase();
  return SPORTS.find(([, pattern]) => pattern.test(name))?.[0] ?? "other";
}

/** The first that fits counts. */
const SPORTS: readonly [SummarySport, RegExp][] = [
  ["swim", /swim/],
  ["bike", /ride|bike|cycl/],
  ["run", /run|^(walk|hike)$/],
  ["weights", /weight|strength|crossfit/],
];
