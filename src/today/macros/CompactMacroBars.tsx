import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import type { EffectiveTarget } from "@/diet/targets/calcEffectiveTarget";
import type { MacroGrams } from "@/records/totals";
import { AnimatedNumber } from "@/ui/amounts/AnimatedNumber";
import { MacroBar, type MacroBarProps, useSpokenAmounts } from "@/ui/amounts/MacroBar";
import { MACROS } from "@/ui/amounts/macroList";
import { useColors } from "@/ui/theme/theme";
import { fmt1, roundWhole, UNKNOWN } from "@/values/numbers";

export interface DayMacros {
  /** What is eaten already. */
  before: MacroGrams;
  /** What is about to be added, or only tried out. */
  entry: MacroGrams;
  targets: EffectiveTarget["macroTargets"];
}

/** One thin bar and the grams left for each macro that has a target. */
export function CompactMacroBars({ macros }: { macros: DayMacros }) {
  return (
    <View>
      {useMacroBars(macros).map(
        ({ key, bar }) => bar.goal && <CompactBar key={key} {...bar} barHeight={4} />,
      )}
    </View>
  );
}

/**
 * A thin bar and what is left of its goal. A screen reader finds the amounts anywhere in the row: the
 * bar alone is too thin for a finger.
 */
export function CompactBar(bar: MacroBarProps) {
  const { unit = "g", left = null } = bar;
  const { tabTint, sub } = useColors();
  return (
    <View {...useSpokenAmounts(bar)} className="flex-row items-center gap-2.5 pb-2">
      <View className="flex-1">
        <MacroBar {...bar} hideLabelRow />
      </View>
      <Text
        className="w-[78px] text-right text-[11px]"
        style={{ color: left !== null && left < 0 ? tabTint : sub }}
      >
        {left === null ? (
          UNKNOWN
        ) : (
          <>
            <AnimatedNumber value={left} format={formatLeft} />
            {` ${unit.trim()}`}
          </>
        )}
      </Text>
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
      left: goal && goal - fmt1(before[key] + entry[key]),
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
