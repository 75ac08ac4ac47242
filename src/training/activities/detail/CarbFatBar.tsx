import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import { MacroBar } from "@/ui/amounts/MacroBar";
import { useColors } from "@/ui/theme/theme";
import { roundWhole } from "@/values/numbers";

/** How the burned energy is split between fat and carbohydrate. The share is from 0 to 1. */
export function CarbFatBar({ carbShare }: { carbShare: number }) {
  const { t } = useTranslation();
  const { text, sub, divider, macroFat, macroCarbs } = useColors();
  const carbs = roundWhole(carbShare * 100);
  const fat = 100 - carbs;
  const legend = t("activityDetail.carbFatLegend", { fat, carbs });
  return (
    <View accessible role="img" aria-label={legend}>
      <View aria-hidden>
        <MacroBar
          label={legend}
          hideLabelRow
          barHeight={10}
          consumed={fat}
          fill={1 - carbShare}
          color={macroFat}
          stackedFill={carbShare}
          stackedColor={macroCarbs}
          textColor={text}
          subColor={sub}
          trackColor={divider}
        />
        <View className="mt-2 flex-row flex-wrap justify-between gap-x-3">
          <Text className="text-xs font-semibold" style={{ color: macroFat }}>
            {t("activityDetail.fatLegend", { pct: fat })}
          </Text>
          <Text className="text-xs font-semibold" style={{ color: macroCarbs }}>
            {t("activityDetail.carbsLegend", { pct: carbs })}
          </Text>
        </View>
        <Text className="mt-1 text-xs text-muted">{t("activityDetail.carbFatHint")}</Text>
      </View>
    </View>
  );
}
