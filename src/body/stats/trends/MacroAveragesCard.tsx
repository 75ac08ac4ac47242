import { memo } from "react";
import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import { MacroBar } from "@/ui/amounts/MacroBar";
import { Card } from "@/ui/lists/Card";
import { SectionHeader } from "@/ui/lists/SectionHeader";
import { MutedText } from "@/ui/MutedText";
import { useColors } from "@/ui/theme/theme";
import { roundWhole } from "@/values/numbers";
import { SectionHint } from "../SectionHint";
import type { MacroAverages } from "./averageMacros";

interface MacroAveragesCardProps {
  averages: MacroAverages | null;
  weeks: number;
}

export const MacroAveragesCard = memo(function MacroAveragesCard({
  averages,
  weeks,
}: MacroAveragesCardProps) {
  const { t } = useTranslation();
  return (
    <View>
      <SectionHeader
        label={t("stats.trendsMacrosTitle")}
        action={<SectionHint>{t("stats.trendsMacrosHint", { count: weeks })}</SectionHint>}
      />
      <Card>
        {averages ? (
          <AverageBars averages={averages} />
        ) : (
          <MutedText>{t("stats.trendsNoData")}</MutedText>
        )}
      </Card>
    </View>
  );
});

function AverageBars({ averages }: { averages: MacroAverages }) {
  const { t } = useTranslation();
  const colors = useColors();
  return (
    <>
      {ROWS.map(({ amount, goal, labelKey, color }) => (
        <MacroBar
          key={amount}
          label={t(labelKey)}
          consumed={roundWhole(averages[amount])}
          unit={amount === "kcal" ? ` ${t("stats.unitKcal")}` : "g"}
          goal={roundWhole(averages[goal])}
          fill={averages[goal] ? averages[amount] / averages[goal] : 0}
          color={colors[color]}
          textColor={colors.text}
          subColor={colors.sub}
          trackColor={colors.divider}
        />
      ))}
      <Text className="text-xs text-muted">{t("stats.trendsMacrosCaption")}</Text>
    </>
  );
}

const ROWS = [
  { amount: "kcal", goal: "kcalGoal", labelKey: "stats.trendsMacroCalories", color: "tabTint" },
  { amount: "fat", goal: "fatGoal", labelKey: "stats.trendsMacroFat", color: "macroFat" },
  { amount: "carbs", goal: "carbsGoal", labelKey: "stats.trendsMacroCarbs", color: "macroCarbs" },
  {
    amount: "protein",
    goal: "proteinGoal",
    labelKey: "stats.trendsMacroProtein",
    color: "macroProtein",
  },
] as const;
