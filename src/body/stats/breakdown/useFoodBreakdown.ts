import { useCallback } from "react";
import { useLiveRead } from "@/db/live/useLiveRead";
import { getLoggedAtRange, getTopFoodsRange } from "@/db/tables/entryStats";
import { useToday } from "@/diet/day/useToday";
import type { Database } from "@/platform/database/database.types";
import { roundAmount } from "@/values/numbers";
import { liveEntriesWindow } from "../liveEntriesWindow";

interface TopFood {
  name: string;
  /** How often it was logged. */
  count: number;
  kcal: number;
}

const TOP_FOODS = 5;

/** What food of late gave the most energy, and at which hours it was logged. */
export function useFoodBreakdown() {
  const today = useToday();
  const { start, days } = liveEntriesWindow(today);
  const { value, status, reload } = useLiveRead(
    useCallback((db: Database) => readBreakdown(db, start, today), [start, today]),
  );
  return {
    topFoods: value?.topFoods ?? [],
    /** Of food entries, for each hour of the day. */
    hourly: value?.hourly ?? countHours([]),
    days,
    loading: !value && status === "loading",
    error: !value && status === "failed",
    reload,
  };
}

export type FoodBreakdown = ReturnType<typeof useFoodBreakdown>;

async function readBreakdown(db: Database, start: string, end: string) {
  const [foods, times] = await Promise.all([
    getTopFoodsRange(db, start, end),
    getLoggedAtRange(db, start, end),
  ]);
  const topFoods: TopFood[] = foods
    .filter(({ kcal }) => kcal > 0)
    .sort((a, b) => b.kcal - a.kcal)
    .slice(0, TOP_FOODS)
    .map(({ food_name, count, kcal }) => ({ name: food_name, count, kcal: roundAmount(kcal) }));
  return { topFoods, hourly: countHours(times) };
}

/** On the device's clock. */
export function countHours(times: readonly string[]): number[] {
  const counts = Array<number>(24).fill(0);
  for (const time of times) {
    const hour = new Date(time).getHours();
    // Without a readable time there is no hour.
    if (hour in counts) counts[hour] = (counts[hour] as number) + 1;
  }
  return counts;
}
