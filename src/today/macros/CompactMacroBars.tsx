import { useTranslation } from "react-i18next";
import { View } from "react-native";
import type { EffectiveTarget } from "@/diet/targets/calcEffectiveTarget";
import type { MacroGrams } from "@/records/macros.types";
import { AnimatedNumber } from "@/ui/amounts/AnimatedNumber";
import { MacroBar } from "@/ui/amounts/MacroBar";
import { useColors } from "@/ui/theme/theme";
import { roundWhole } from "@/values/numbers";
import { MACROS } from "./macroList";

export interface DayMacros {
  /** What is eaten already. */
  before: MacroGrams;
  /** What is about to be added, or only tried out. */
  entry: MacroGrams;
  targets: EffectiveTarget["macroTargets"];
}

/** A row of a thin bar and what is left of it, for whoever puts another such row beside these. */
export const macroRow = "mb-2 flex-row items-center gap-2.5";
export const macroBar = "flex-1";
export const macroValue = "w-[78px] text-right text-[11px]";

/** One thin bar and the grams left for each macro that has a target. */
export function CompactMacroBars({ macros }: { macros: DayMacros }) {
  const { t } = useTranslation();
  const colors = useColors();
  return (
    <View>
      {MACROS.map(({ key, labelKey, colorKey }) => {
        const before = macros.before[key];
        const entry = macros.entry[key];
        const target = macros.targets[key];
        if (!target || target <= 0) return null;
        const left = target - (before + entry);
        return (
          <View key={key} className={macroRow}>
            <View className={macroBar}>
              <MacroBar
                hideLabelRow
                barHeight={4}
                label={t(labelKey)}
                consumed={before}
                goal={target}
                fill={before / target}
                color={colors[colorKey]}
                stackedFill={entry / target}
                stackedColor={colors.simulation}
                stackedValue={entry}
                textColor={colors.text}
                subColor={colors.sub}
                trackColor={colors.divider}
              />
            </View>
            <AnimatedNumber
              value={left}
              format={formatGramsLeft}
              className={macroValue}
              style={{ color: left < 0 ? colors.tabTint : colors.sub }}
            />
          </View>
        );
      })}
    </View>
  );
}

export function hasMacroTargets(macros: DayMacros | undefined): macros is DayMacros {
  return macros !== undefined && MACROS.some(({ key }) => (macros.targets[key] ?? 0) > 0);
}

/** A whole number with a real minus sign. */
export function formatLeft(value: number): string {
  const whole = roundWhole(value);
  return whole < 0 ? `−${-whole}` : String(whole);
}

function formatGramsLeft(value: number): string {
  return `${formatLeft(value)} g`;
}
