import { useTranslation } from "react-i18next";
import { View } from "react-native";
import { useToday } from "@/diet/day/useToday";
import type { Profile } from "@/records/profile";
import { LoadError } from "@/ui/screen/LoadError";
import { getWeekStart, shiftDay } from "@/values/dates";
import { liveEntriesWindow } from "../liveEntriesWindow";
import { useRangeStats } from "../useRangeStats";
import { ConsistencyCard } from "./ConsistencyCard";
import { MealTimingCard } from "./MealTimingCard";
import { TagStatsBreakdown } from "./TagStatsBreakdown";
import { TopFoodsCard } from "./TopFoodsCard";
import { useFoodBreakdown } from "./useFoodBreakdown";

/** The days of which a streak can be seen. */
const STREAK_DAYS = 90;

/** The habits behind the numbers: how regularly, what and when the user eats. */
export function StatsBreakdownView({ profile }: { profile: Profile }) {
  const { t } = useTranslation();
  const today = useToday();
  const gridStart = shiftDay(getWeekStart(today), -21);
  const range = useRangeStats(shiftDay(today, 1 - STREAK_DAYS), today, profile);
  const live = liveEntriesWindow(today);
  const food = useFoodBreakdown();
  return (
    <View className="gap-5">
      {range.error ? (
        <LoadError message={t("common.databaseFailed")} onRetry={range.reload} />
      ) : (
        <ConsistencyCard
          days={range.days}
          gridStart={gridStart}
          today={today}
          loading={range.loading}
        />
      )}
      <TagStatsBreakdown start={live.start} end={today} days={live.days} />
      <TopFoodsCard food={food} />
      <MealTimingCard food={food} />
    </View>
  );
}
