import { dateFormat } from "@/values/dates";
import type { TrendBar } from "../charts/TrendBarChart";
import type { WeekBucket } from "../weekMaths";

const fmtMonday = dateFormat({ day: "numeric", month: "numeric" });

/** One bar for each week, labelled with its Monday. */
export function weekBars(
  buckets: readonly WeekBucket[],
  currentWeek: string,
  locale: string,
  look: (bucket: WeekBucket) => Pick<TrendBar, "value" | "color">,
): TrendBar[] {
  return buckets.map((bucket) => ({
    ...look(bucket),
    label: fmtMonday(bucket.weekStart, locale),
    current: bucket.weekStart === currentWeek,
  }));
}

export function isLoggedWeek({ loggedDays }: WeekBucket): boolean {
  return loggedDays > 0;
}
