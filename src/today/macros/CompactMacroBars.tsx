import { useTranslation } from "react-i18next";
import { View } from "react-native";
import type { EffectiveTarget } from "@/diet/targets/calcEffectiveTarget";
import type { MacroGrams } from "@/records/totals";
import { AnimatedNumber } from "@/ui/amounts/AnimatedNumber";
import { MacroBar, type MacroBarProps } from "@/ui/amounts/MacroBar";
import { MACROS } from "@/ui/amounts/macroList";
import { useColors } from "@/ui/theme/theme";
import { fmt1, roundWhole } from "@/values/numbers";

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
  const { tabTint, sub } = useColors();
  return (
    <View>
      {useMacroBars(macros).map(({ key, bar }) => {
        if (!bar.goal) return null;
        const left = bar.goal - fmt1(macros.before[key] + macros.entry[key]);
        return (
          <View key={key} className={macroRow}>
            <View className={macroBar}>
              <MacroBar {...bar} hideLabelRow barHeight={4} />
            </View>
            <AnimatedNumber
              // The bar says it.
              aria-hidden
              value={left}
              format={formatGramsLeft}
              className={macroValue}
              style={{ color: left < 0 ? tabTint : sub }}
            />
          </View>
        );
      })}
    </View>
  );
}

/** A bar for each macro, with shares of 0 where it has no target. */
export function useMacroBars({ before, entry, targets }: DayMacros) {
  const { t } = useTranslation();
  const colors = useColors();
  return MACROS.map(({ key, labelKey, colorKey }) => {
    // A target of 0 is none: there is no share of it.
    const goal = targets[key] || undefined;
    const bar: MacroBarProps = {
      label: t(labelKey),
      consumed: before[key],
      goal,
      saysLeft: true,
      fill: goal ? before[key] / goal : 0,
      stackedValue: entry[key],
      stackedFill: goal ? entry[key] / goal : 0,
      color: colors[colorKey],
      stackedColor: colors.simulation,
      textColor: colors.text,
      subColor: colors.sub,
      trackColor: colors.divider,
    };
    return { key, bar };
  });
}

export function hasMacroTargets(macros: DayMacros | undefined): macros is DayMacros {
  return macros !== undefined && Object.values(macros.targets).some((target) => (target ?? 0) > 0);
}

/** A whole number with a real minus sign. */
export function formatLeft(value: number): string {
  const whole = roundWhole(value);
  return whole < 0 ? `−${-whole}` : String(whole);
}

function formatGramsLeft(value: number): string {
  return `${formatLeft(value)} g`;
}
