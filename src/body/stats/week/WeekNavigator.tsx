import type { TFunction } from "i18next";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import { StepChevron } from "@/today/header/StepChevron";
import { fmtShortDate, shiftDay, toLocale } from "@/values/dates";

interface WeekNavigatorProps {
  weekStart: string;
  /** 0 for the current week, -1 for the last one. */
  offset: number;
  onStep: (step: 1 | -1) => void;
}

export function WeekNavigator({ weekStart, offset, onStep }: WeekNavigatorProps) {
  const { t, i18n } = useTranslation();
  // A title of two lines makes way for one of a single line without moving what stands below.
  const [minHeight, setMinHeight] = useState(0);
  return (
    <View
      className="-mx-2 flex-row items-center"
      style={{ minHeight }}
      onLayout={({ nativeEvent }) => setMinHeight(nativeEvent.layout.height)}
    >
      <StepChevron to="previous" label={t("stats.previousWeek")} onPress={() => onStep(-1)} />
      <Text
        accessibilityRole="header"
        accessibilityLiveRegion="polite"
        className="flex-1 text-center text-[15px] font-semibold leading-5 text-foreground"
      >
        {weekTitle(weekStart, offset, toLocale(i18n.language), t)}
      </Text>
      <StepChevron
        to="next"
        label={t("stats.nextWeek")}
        disabled={offset === 0}
        onPress={() => onStep(1)}
      />
    </View>
  );
}

function weekTitle(weekStart: string, offset: number, locale: string, t: TFunction): string {
  const days = [weekStart, shiftDay(weekStart, 6)].map((date) => fmtShortDate(date, locale));
  // A long title breaks into two lines, but not within the range.
  const range = days.join(" – ").replaceAll(" ", "\u00a0");
  if (offset === 0) return `${t("stats.thisWeek")} (${range})`;
  if (offset === -1) return `${t("stats.lastWeek")} (${range})`;
  return range;
}
