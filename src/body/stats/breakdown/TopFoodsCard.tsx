import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import { useColors } from "@/ui/theme/theme";
import { useNumberFormats } from "../useNumberFormats";
import { BreakdownCard } from "./BreakdownCard";
import { ShareBar } from "./ShareBar";
import type { FoodBreakdown } from "./useFoodBreakdown";

/** What gave the most energy. */
export function TopFoodsCard({ food }: { food: FoodBreakdown }) {
  const { t } = useTranslation();
  const { tabTint } = useColors();
  const { plain } = useNumberFormats();
  const { topFoods, days } = food;
  const mostKcal = topFoods[0]?.kcal || 1;
  return (
    <BreakdownCard
      label={t("stats.breakdownTopFoods")}
      hint={t("stats.breakdownTopFoodsHint")}
      read={food}
      isEmpty={topFoods.length === 0}
      emptyText={t("stats.breakdownTopFoodsEmpty")}
      footnote={t("stats.breakdownCoverage", { count: days })}
    >
      <View className="gap-3">
        {topFoods.map(({ name, count, kcal }) => (
          <View key={name} accessible>
            <View className="flex-row items-baseline gap-3">
              <Text numberOfLines={1} className="flex-1 text-sm text-foreground">
                {name}
              </Text>
              <Text className="text-xs text-muted">{`${plain(count)}×`}</Text>
              <Text className="min-w-12 text-right text-sm font-semibold text-foreground">
                {plain(kcal)}
              </Text>
            </View>
            <ShareBar share={kcal / mostKcal} color={tabTint} />
          </View>
        ))}
      </View>
    </BreakdownCard>
  );
}
