import { View } from "react-native";
import { useToday } from "@/diet/day/useToday";
import type { Profile } from "@/records/profile";
import { LoadError } from "@/ui/screen/LoadError";
import { SectionLoading } from "@/ui/screen/SectionLoading";
import { getWeekStart, shiftDay } from "@/values/dates";
import { liveEntriesWindow } from "../liveEntriesWindow";
import { useRangeStats } from "../useRangeStats";
import { ConsistencyCard } from "./ConsistencyCard";
import { MealTimingCard } from "./MealTimingCard";
import { TagStatsBreakdown } from "./TagStatsBreakdown";
import { TopFoodsCard } from "./TopFoodsCard";
import { useFoodBreakdown } from "./useFoodBreakdown";
import { useTagStats } from "./useTagStats";

/** The days of which a streak can be seen. */
const STREAK_DAYS = 90;

/** The habits behind the numbers: how regularly, what and when the user eats. */
export function StatsBreakdownView({ profile }: { profile: Profile }) {
  const today = useToday();
  const gridStart = shiftDay(getWeekStart(today), -21);
  const range = useRangeStats(shiftDay(today, 1 - STREAK_DAYS), today, profile);
  const live = liveEntriesWindow(today);
  const tagStats = useTagStats(live.start, today);
  const food = useFoodBreakdown();
  // All cards appear at once, or each would push away those under it.
  const isFirstLoad =
    food.loading ||
    (range.loading && range.days.length === 0) ||
    (tagStats.loading && tagStats.tags.length === 0);
  if (isFirstLoad) return <SectionLoading />;
  return (
    <View className="gap-5">
      {range.error ? (
        <LoadError onRetry={range.reload} />
      ) : (
        <ConsistencyCard
          days={range.days}
          gridStart={gridStart}
          today={today}
          loading={range.loading}
        />
      )}
      <TagStatsBreakdown stats={tagStats} start={live.start} end={today} days={live.days} />
      <TopFoodsCard food={food} />
      <MealTimingCard food={food} />
    </View>
  );
}
