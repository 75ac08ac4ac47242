import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import { useColors } from "@/ui/theme/theme";
import { roundWhole } from "@/values/numbers";
import { BreakdownCard } from "./BreakdownCard";
import type { FoodBreakdown } from "./useFoodBreakdown";

const COLUMN_HEIGHT = 80;
const LABELED_HOURS = [0, 6, 12, 18, 23];

/** The hours at which food was logged. */
export function MealTimingCard({ food }: { food: FoodBreakdown }) {
  const { t } = useTranslation();
  const { tabTint, tabTintLight } = useColors();
  const { hourly, days } = food;
  const most = Math.max(...hourly);
  const peak = hourly.indexOf(most);
  return (
    <BreakdownCard
      label={t("stats.breakdownMealTiming")}
      read={food}
      isEmpty={most === 0}
      emptyText={t("stats.breakdownMealTimingEmpty")}
      footnote={t("stats.breakdownMealTimingHint", { count: days })}
    >
      <View aria-hidden className="flex-row items-end gap-0.5" style={{ height: COLUMN_HEIGHT }}>
        {hourly.map((count, hour) => (
          <View
            // biome-ignore lint/suspicious/noArrayIndexKey: it is the hour.
            key={hour}
            className="flex-1 rounded-t-sm"
            style={barStyle(count, most, hour === peak ? tabTint : tabTintLight)}
          />
        ))}
      </View>
      <View aria-hidden className="mt-1 h-4">
        {LABELED_HOURS.map((hour) => (
          <Text
            key={hour}
            maxFontSizeMultiplier={1.3}
            className="absolute -ml-3 w-6 text-center text-[9px] text-muted"
            style={{ left: `${((hour + 0.5) / hourly.length) * 100}%` }}
          >
            {hour}
          </Text>
        ))}
      </View>
      <Text className="mt-2 text-center text-xs text-muted">
        {t("stats.breakdownMealTimingPeak", { hour: peak })}
      </Text>
    </BreakdownCard>
  );
}

const LEAST_HEIGHT = 2;

/** An hour without food has a mere line. */
function barStyle(count: number, most: number, color: string) {
  const height = count > 0 ? Math.max(LEAST_HEIGHT, roundWhole((count / most) * COLUMN_HEIGHT)) : 1;
  return { height, backgroundColor: color };
}
