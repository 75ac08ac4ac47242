import { useMemo } from "react";
import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import type { DayStat } from "@/diet/targets/calcDayStat";
import { Card } from "@/ui/lists/Card";
import { SectionHeader } from "@/ui/lists/SectionHeader";
import { useColors } from "@/ui/theme/theme";
import { isoWeekday, shiftDay } from "@/values/dates";
import { dimWhileLoading } from "../dimWhileLoading";
import { StatItem } from "../StatItem";
import { StatRow } from "../StatRow";
import { calcConsistency } from "./calcConsistency";
import { dayState, dotStyle, ringStyle } from "./gridStyles";

interface ConsistencyCardProps {
  /** Up to today. */
  days: readonly DayStat[];
  /** The Monday with which the first of the four weeks begins. */
  gridStart: string;
  today: string;
}

/** How regularly food is logged, and how the days went. */
export const ConsistencyCard = dimWhileLoading(function ConsistencyCard({
  days,
  gridStart,
  today,
}: ConsistencyCardProps) {
  const { t } = useTranslation();
  const { tabTint } = useColors();
  const { logged, elapsed, streak, streakCapped, onTarget } = useMemo(
    () => calcConsistency(days, gridStart, today),
    [days, gridStart, today],
  );
  return (
    <>
      <SectionHeader label={t("stats.breakdownConsistency")} />
      <Card>
        <StatRow className="mb-4">
          <StatItem value={`${logged}/${elapsed}`} label={t("stats.breakdownLogged")} />
          <StatItem
            value={String(streak)}
            suffix={streakCapped ? "+" : ""}
            label={t("stats.breakdownStreak")}
          />
          <StatItem value={String(onTarget)} color={tabTint} label={t("stats.breakdownOnTarget")} />
        </StatRow>
        <DayGrid days={days} gridStart={gridStart} today={today} />
        <Legend />
      </Card>
    </>
  );
});

const WEEKS = [0, 1, 2, 3];
const WEEKDAYS = [0, 1, 2, 3, 4, 5, 6];

function DayGrid({ days, gridStart, today }: ConsistencyCardProps) {
  const { t } = useTranslation();
  const colors = useColors();
  const byDate = new Map(days.map((day) => [day.date, day]));
  const abbreviations = t("stats.weekdayAbbr", { returnObjects: true });
  return (
    <View aria-hidden>
      <View className="flex-row">
        {WEEKDAYS.map((column) => (
          <Text key={column} className="mb-1 flex-1 text-center text-[11px] text-muted">
            {/* The list begins with Sunday. */}
            {abbreviations[isoWeekday(shiftDay(gridStart, column)) % 7] ?? ""}
          </Text>
        ))}
      </View>
      {WEEKS.map((week) => (
        <View key={week} className="flex-row">
          {WEEKDAYS.map((column) => {
            const date = shiftDay(gridStart, 7 * week + column);
            return (
              <View key={column} className="flex-1 items-center py-0.5">
                <View
                  className="h-7 w-7 items-center justify-center rounded-full border-2"
                  style={ringStyle(date === today, colors.tabTint)}
                >
                  <View
                    className="h-4 w-4 rounded-full border-2"
                    style={dotStyle(dayState(byDate.get(date)), colors)}
                  />
                </View>
              </View>
            );
          })}
        </View>
      ))}
    </View>
  );
}

const LEGEND = [
  { state: "on", labelKey: "stats.breakdownOnTarget" },
  { state: "over", labelKey: "stats.overTargetLabel" },
  { state: "none", labelKey: "stats.breakdownNotLogged" },
] as const;

function Legend() {
  const { t } = useTranslation();
  const colors = useColors();
  return (
    <View className="mt-3 flex-row flex-wrap justify-center gap-x-4 gap-y-1">
      {LEGEND.map(({ state, labelKey }) => (
        <View key={state} className="flex-row items-center gap-1.5">
          <View className="h-2.5 w-2.5 rounded-full border" style={dotStyle(state, colors)} />
          <Text className="text-xs text-muted">{t(labelKey)}</Text>
        </View>
      ))}
    </View>
  );
}
