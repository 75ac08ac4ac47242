import { useCallback, useMemo, useState } from "react";
import { View } from "react-native";
import { useLiveRead } from "@/db/live/useLiveRead";
import { getWeightRange } from "@/db/tables/weightEntries";
import { useToday } from "@/diet/day/useToday";
import type { Database } from "@/platform/database/database.types";
import type { Profile } from "@/records/profile";
import { SegmentedControl } from "@/ui/forms/SegmentedControl";
import { LoadError } from "@/ui/screen/LoadError";
import { SectionLoading } from "@/ui/screen/SectionLoading";
import { daysBetweenISO, getWeekStart, shiftDay } from "@/values/dates";
import { useRangeStats } from "../useRangeStats";
import { bucketByWeek } from "../weekMaths";
import { DeficitTrendCard } from "./DeficitTrendCard";
import { KcalTrendCard } from "./KcalTrendCard";
import { MacroAveragesCard } from "./MacroAveragesCard";
import { useMacroAverages } from "./useMacroAverages";
import { WeightTrendCard } from "./WeightTrendCard";

const RANGES = [
  { value: "4", labelKey: "stats.trendsRange4w" },
  { value: "8", labelKey: "stats.trendsRange8w" },
  { value: "12", labelKey: "stats.trendsRange12w" },
] as const;

/** How energy, weight and macros have gone over the last weeks, the current one among them. */
export function StatsTrendsView({ profile }: { profile: Profile }) {
  const [weeks, setWeeks] = useState<(typeof RANGES)[number]["value"]>("8");
  return (
    <View className="gap-5">
      <SegmentedControl options={RANGES} value={weeks} onChange={setWeeks} />
      <TrendCards weeks={Number(weeks)} profile={profile} />
    </View>
  );
}

function TrendCards({ weeks, profile }: { weeks: number; profile: Profile }) {
  const today = useToday();
  const currentWeek = getWeekStart(today);
  const start = shiftDay(currentWeek, -7 * (weeks - 1));
  const range = useRangeStats(start, today, profile);
  const weighings = useWeighings(start, today);
  const buckets = useMemo(() => bucketByWeek(range.days), [range.days]);
  const averages = useMacroAverages(range, profile);

  if (range.error || weighings.error) {
    const reload = () => {
      range.reload();
      weighings.reload();
    };
    return <LoadError onRetry={reload} />;
  }
  const rangeStart = range.days[0]?.date;
  if (!rangeStart || !weighings.value) return <SectionLoading />;

  // While another range is read, the cards go on telling about the one that they show.
  const countWeeks = (from: string) => daysBetweenISO(from, currentWeek) / 7 + 1;
  const { weights } = weighings.value;
  return (
    <>
      <KcalTrendCard
        buckets={buckets}
        currentWeek={currentWeek}
        goalKcal={averages?.kcalGoal ?? 0}
        loading={range.loading}
      />
      <WeightTrendCard weights={weights} weeks={countWeeks(weighings.value.start)} />
      <DeficitTrendCard buckets={buckets} currentWeek={currentWeek} weights={weights} />
      <MacroAveragesCard averages={averages} weeks={countWeeks(rangeStart)} />
    </>
  );
}

function useWeighings(start: string, today: string) {
  const { value, status, reload } = useLiveRead(
    useCallback(
      async (db: Database) => ({ start, weights: await getWeightRange(db, start, today) }),
      [start, today],
    ),
  );
  return { value, error: status === "failed" && !value, reload };
}
