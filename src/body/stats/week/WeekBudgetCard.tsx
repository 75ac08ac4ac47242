import { useState } from "react";
import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import type { DayStat } from "@/diet/targets/calcDayStat";
import { MacroBar } from "@/ui/amounts/MacroBar";
import { Card } from "@/ui/lists/Card";
import { SectionHeader } from "@/ui/lists/SectionHeader";
import { useColors } from "@/ui/theme/theme";
import { dimWhileLoading } from "../dimWhileLoading";
import { StatItem } from "../StatItem";
import { StatRow } from "../StatRow";
import { useNumberFormats } from "../useNumberFormats";
import { daysLeftInWeek, paceMarkerFraction, weekBudgetTotal, weekEatenKcal } from "../weekMaths";

interface WeekBudgetCardProps {
  days: readonly DayStat[];
  today: string;
  isCurrentWeek: boolean;
}

/** What the targets of a week add up to, and how much of that is eaten. */
export const WeekBudgetCard = dimWhileLoading(function WeekBudgetCard({
  days,
  today,
  isCurrentWeek,
}: WeekBudgetCardProps) {
  const { t } = useTranslation();
  const { tabTint, danger, text, sub, divider } = useColors();
  const { plain } = useNumberFormats();
  const goal = weekBudgetTotal(days);
  const eaten = weekEatenKcal(days, today);
  const left = goal - eaten;
  const expected = weekBudgetTotal(days.filter(({ date }) => date <= today));
  return (
    <>
      <SectionHeader label={t("stats.weekBudgetLabel")} />
      <Card>
        <StatRow className="mb-3">
          <StatItem value={plain(goal)} label={t("stats.weekTotalLabel")} />
          <StatItem value={plain(eaten)} label={t("stats.eatenLabel")} />
          <StatItem
            value={plain(left)}
            label={t("today.left")}
            color={left < 0 ? danger : tabTint}
          />
        </StatRow>
        <MacroBar
          hideLabelRow
          label={t("stats.weekBudgetLabel")}
          consumed={eaten}
          goal={goal}
          fill={eaten / goal}
          thresholdValue={isCurrentWeek ? expected : undefined}
          color={tabTint}
          textColor={text}
          subColor={sub}
          trackColor={divider}
        />
        {isCurrentWeek && expected > 0 && (
          <PaceLabel
            label={t("stats.weekBudgetExpected", { value: plain(expected) })}
            fraction={paceMarkerFraction(expected, goal, eaten)}
          />
        )}
        {isCurrentWeek && <BudgetCaption days={days} today={today} left={left} />}
      </Card>
    </>
  );
});

/** Stands under its mark on the bar, as far as the card has room for it there. */
function PaceLabel({ label, fraction }: { label: string; fraction: number }) {
  const [rowWidth, setRowWidth] = useState(0);
  const [labelWidth, setLabelWidth] = useState(0);
  const isMeasured = rowWidth > 0 && labelWidth > 0;
  const left = Math.min(fraction * rowWidth - labelWidth / 2, rowWidth - labelWidth);
  return (
    <View
      className="mt-1 flex-row"
      onLayout={({ nativeEvent }) => setRowWidth(nativeEvent.layout.width)}
    >
      <Text
        onLayout={({ nativeEvent }) => setLabelWidth(nativeEvent.layout.width)}
        className="text-[11px] text-muted"
        style={{ left: Math.max(0, left), opacity: isMeasured ? 1 : 0 }}
      >
        {label}
      </Text>
    </View>
  );
}

interface BudgetCaptionProps extends Pick<WeekBudgetCardProps, "days" | "today"> {
  left: number;
}

/** Only for the current week: a past one has no days left to divide by. */
function BudgetCaption({ days, today, left }: BudgetCaptionProps) {
  const { t } = useTranslation();
  const { plain } = useNumberFormats();
  if (left === 0) return null;
  const day = days.filter(({ date }) => date <= today).length;
  const perDay = plain(left / daysLeftInWeek(days, today));
  return (
    <Text className="mt-2 text-center text-xs text-muted">
      {left > 0
        ? t("stats.weekBudgetCaption", { day, perDay })
        : t("stats.weekBudgetCaptionOver", { day })}
    </Text>
  );
}
