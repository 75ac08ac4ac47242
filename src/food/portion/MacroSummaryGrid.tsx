import { useTranslation } from "react-i18next";
import { View } from "react-native";
import type { Totals } from "@/records/totals";
import { MACROS } from "@/ui/amounts/macroList";
import { useColors } from "@/ui/theme/theme";
import { MacroSummaryTile } from "./MacroSummaryTile";

/** The amount of each macro of a food, and its part of the food's energy. */
export function MacroSummaryGrid({ totals }: { totals: Totals }) {
  const { t } = useTranslation();
  const colors = useColors();
  return (
    <View className="flex-row flex-wrap gap-3">
      {MACROS.map(({ key, labelKey, colorKey, bgColorKey, kcalPerGram }) => (
        <MacroSummaryTile
          key={key}
          label={t(labelKey)}
          color={colors[colorKey]}
          bgColor={colors[bgColorKey]}
          value={totals[key]}
          percent={totals.kcal > 0 ? (totals[key] * kcalPerGram * 100) / totals.kcal : 0}
        />
      ))}
    </View>
  );
}
