import { useTranslation } from "react-i18next";
import { View } from "react-native";
import { useColors } from "@/ui/theme/theme";
import { BreakdownCard } from "./BreakdownCard";
import { ShareRow } from "./ShareRow";
import type { FoodBreakdown } from "./useFoodBreakdown";

/** What gave the most energy. */
export function TopFoodsCard({ food }: { food: FoodBreakdown }) {
  const { t } = useTranslation();
  const { tabTint } = useColors();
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
        {topFoods.map((topFood) => (
          <View key={topFood.name} accessible>
            <ShareRow {...topFood} share={topFood.kcal / mostKcal} color={tabTint} />
          </View>
        ))}
      </View>
    </BreakdownCard>
  );
}
