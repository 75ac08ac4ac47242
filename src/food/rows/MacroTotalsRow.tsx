import { useTranslation } from "react-i18next";
import { type StyleProp, Text, View, type ViewStyle } from "react-native";
import { localNumber } from "@/i18n/localNumber";
import type { Totals } from "@/records/totals";
import { MACROS } from "@/ui/amounts/macroList";
import { fitWords } from "@/ui/fitWords";
import { useColors } from "@/ui/theme/theme";
import { fmt1, roundAmount } from "@/values/numbers";

interface MacroTotalsRowProps extends Totals {
  kcalColor?: string;
  style?: StyleProp<ViewStyle>;
}

/** What several foods contain together, in one strip. */
export function MacroTotalsRow({ kcalColor, style, ...totals }: MacroTotalsRowProps) {
  const { t } = useTranslation();
  const colors = useColors();
  const cells = [
    [t("addEntry.kcalUnit"), roundAmount(totals.kcal), kcalColor ?? colors.text],
    ...MACROS.map(
      ({ key, labelKey, colorKey }) =>
        [t(labelKey), localNumber(`${fmt1(totals[key])}g`), colors[colorKey]] as const,
    ),
  ] as const;
  return (
    <View className="flex-row rounded-card border border-border bg-card py-2.5" style={style}>
      {cells.map(([label, value, color]) => (
        <View key={label} accessible className="flex-1 items-center px-0.5">
          <Text {...fitWords(`${value}`)} className="text-[15px] font-bold" style={{ color }}>
            {value}
          </Text>
          <Text
            numberOfLines={1}
            adjustsFontSizeToFit
            className="text-[10px] tracking-tight text-muted"
          >
            {label}
          </Text>
        </View>
      ))}
    </View>
  );
}
