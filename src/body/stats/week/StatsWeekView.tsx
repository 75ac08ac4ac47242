import { useTranslation } from "react-i18next";
import { View } from "react-native";
import { GestureDetector } from "react-native-gesture-handler";
import { SectionHeader } from "@/ui/lists/SectionHeader";
import { LoadError } from "@/ui/screen/LoadError";
import { SectionLoading } from "@/ui/screen/SectionLoading";
import { useHorizontalSwipe } from "@/ui/screen/useHorizontalSwipe";
import { getWeekStart } from "@/values/dates";
import { isLoggedDay } from "../isLoggedDay";
import { SectionHint } from "../SectionHint";
import { useNumberFormats } from "../useNumberFormats";
import type { useWeeklyStats } from "../useWeeklyStats";
import {
  averageKcal,
  averageTargetKcal,
  daysLeftInWeek,
  loggedDeficitKcal,
  weekBudgetTotal,
  weekForecastDeficitKcal,
  weekProjectedKcal,
  weightChangeKg,
} from "../weekMaths";
import { WeekBudgetCard } from "./WeekBudgetCard";
import { WeekDayRows } from "./WeekDayRows";
import { WeekForecastCard } from "./WeekForecastCard";
import { WeekStatTiles } from "./WeekStatTiles";

interface StatsWeekViewProps {
  week: ReturnType<typeof useWeeklyStats>;
  today: string;
  /** To the next week, or the one before. */
  onSwipe: (step: 1 | -1) => void;
}

/** One week against its targets, and for the current one where it is heading. */
export function StatsWeekView({ week, today, onSwipe }: StatsWeekViewProps) {
  const { t } = useTranslation();
  const { plain } = useNumberFormats();
  const swipe = useHorizontalSwipe(onSwipe);
  const { days, loading, error, reload } = week;
  if (error) return <LoadError onRetry={reload} />;
  if (days.length === 0) return <SectionLoading />;

  // The week on screen, which may still be the last one.
  const isCurrentWeek = week.loadedWeekStart === getWeekStart(today);
  const budget = weekBudgetTotal(days);
  const averageTarget = averageTargetKcal(days);
  const logged = days.filter(isLoggedDay);
  const weekDeficit = loggedDeficitKcal(days);
  const forecastDeficit = weekForecastDeficitKcal(days, today);
  const projectedTotal = weekProjectedKcal(days, today);
  return (
    <View className="gap-5">
      {budget > 0 && (
        <WeekBudgetCard days={days} today={today} isCurrentWeek={isCurrentWeek} loading={loading} />
      )}
      <View>
        <SectionHeader
          label={t("stats.dailySectionLabel")}
          action={
            averageTarget > 0 && (
              <SectionHint>
                {t("stats.dailyTargetHint", { value: plain(averageTarget) })}
              </SectionHint>
            )
          }
        />
        <GestureDetector gesture={swipe} touchAction="pan-y">
          <View collapsable={false}>
            <WeekDayRows days={days} today={today} loading={loading} />
          </View>
        </GestureDetector>
      </View>
      <WeekStatTiles
        avgKcal={averageKcal(logged)}
        loggedDays={logged.length}
        daysOverTarget={
          logged.filter(({ kcal, target }) => target !== null && kcal > target).length
        }
        weekDeficit={weekDeficit}
        weekWeightChangeKg={weightChangeKg(weekDeficit)}
        loading={loading}
      />
      {isCurrentWeek && budget > 0 && (
        <View>
          <SectionHeader label={t("stats.forecastSectionLabel")} />
          <WeekForecastCard
            projectedTotal={projectedTotal}
            vsBudget={projectedTotal - budget}
            forecastDeficit={forecastDeficit}
            forecastWeightChangeKg={weightChangeKg(forecastDeficit)}
            daysLeft={daysLeftInWeek(days, today)}
            loading={loading}
          />
        </View>
      )}
    </View>
  );
}
