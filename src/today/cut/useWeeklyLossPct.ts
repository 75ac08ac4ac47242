import { useLiveRead } from "@/db/live/useLiveRead";
import { getWeightHistory } from "@/db/tables/weightEntries";
import { calcWeeklyLossPct } from "@/diet/cut/calcWeeklyLossPct";
import { useToday } from "@/diet/day/useToday";
import type { Database } from "@/platform/database/database.types";

/** The share of body weight lost in a week; null without enough weighings, and until they are read. */
export function useWeeklyLossPct(): number | null {
  const today = useToday();
  const { value: weighings } = useLiveRead(getNewestWeighings);
  return weighings ? calcWeeklyLossPct(weighings, today) : null;
}

function getNewestWeighings(db: Database) {
  return getWeightHistory(db, 30);
}
