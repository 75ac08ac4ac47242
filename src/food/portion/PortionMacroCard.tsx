import TriangleAlert from "lucide-react-native/icons/triangle-alert";
import { useEffect, useState } from "react";
import { useTranslation } from "react-i18next";
import { AccessibilityInfo, Text, View } from "react-native";
import { Easing, ReduceMotion, useAnimatedStyle } from "react-native-reanimated";
import { localNumber } from "@/i18n/localNumber";
import type { MacroGrams } from "@/records/totals";
import { MACROS } from "@/ui/amounts/macroList";
import { ofContext } from "@/ui/amounts/ofContext";
import { Badge } from "@/ui/lists/Badge";
import { Card } from "@/ui/lists/Card";
import { SectionHeader } from "@/ui/lists/SectionHeader";
import { AnimatedView } from "@/ui/theme/animated";
import { useColors } from "@/ui/theme/theme";
import { useAnimatedTarget } from "@/ui/theme/useAnimatedTarget";
import { fmt1, roundAmount, roundWhole } from "@/values/numbers";
import type { MacroWeightCheck } from "./entryTotals";

interface PortionMacroCardProps extends MacroWeightCheck {
  label: string;
  kcal: number;
  totals: MacroGrams;
  kcalUnit: string;
  /** Shows in a badge. */
  per100gKcal?: number | null;
  className?: string;
}

/**
 * What a portion contains, and how much of its weight that is:
 *
 *     <PortionMacroCard
 *       label={t("addEntry.totalForG", { weight })}
 *       kcal={calculated.kcal}
 *       totals={calculated}
 *       {...checkMacroWeight(calculated)}
 *       kcalUnit={t("addEntry.kcalUnit")}
 *     />
 */
export function PortionMacroCard({
  label,
  kcal,
  totals,
  kcalUnit,
  per100gKcal = null,
  className,
  ...check
}: PortionMacroCardProps) {
  const { t } = useTranslation();
  return (
    <Card className={className}>
      <SectionHeader
        uppercase
        label={label}
        className="mb-1"
        action={
          per100gKcal !== null && (
            <Badge
              label={t("addEntry.kcalPer100", { kcal: roundWhole(per100gKcal) })}
              bgClassName="bg-surface"
              textClassName="text-muted"
              className="shrink"
            />
          )
        }
      />
      <View className="mb-2 flex-row flex-wrap items-baseline justify-between gap-x-3">
        <Text className="text-[28px] font-bold leading-9 text-foreground">
          {roundAmount(kcal)}
          <Text className="text-sm font-normal text-muted">{` ${kcalUnit}`}</Text>
        </Text>
        <WeightLine {...check} />
      </View>
      <WeightBar totals={totals} weight={check.macroWeightBudget} />
      <GramLine totals={totals} />
      {check.hasMacroWeightError && <OverWeightWarning {...check} />}
    </Card>
  );
}

function WeightLine({ macroWeightSum, macroWeightBudget, hasMacroWeightError }: MacroWeightCheck) {
  const { t } = useTranslation();
  const weight = roundWhole(macroWeightBudget);
  return (
    <Text
      className={`text-[11px] leading-4 ${hasMacroWeightError ? "text-danger-strong" : "text-muted"}`}
    >
      {t("addEntry.macroSum", { sum: fmt1(macroWeightSum) })}
      {" · "}
      {t("addEntry.ofPortionG", { weight, context: ofContext(weight) })}
    </Text>
  );
}

/** The macros side by side, as shares of the weight; what doesn't fit is cut off. */
function WeightBar({ totals, weight }: { totals: MacroGrams; weight: number }) {
  const colors = useColors();
  return (
    <View className="h-2.5 flex-row overflow-hidden rounded-full bg-border">
      {MACROS.map(({ key, colorKey }) => (
        <Segment
          key={key}
          share={Math.max(0, totals[key]) / (weight > 0 ? weight : 1)}
          color={colors[colorKey]}
        />
      ))}
    </View>
  );
}

function Segment({ share, color }: { share: number; color: string }) {
  const current = useAnimatedTarget(share, MOVING);
  const style = useAnimatedStyle(() => ({ width: `${current.value * 100}%` }));
  return <AnimatedView className="h-full shrink-0" style={[{ backgroundColor: color }, style]} />;
}

const MOVING = {
  duration: 300,
  easing: Easing.out(Easing.cubic),
  reduceMotion: ReduceMotion.Never,
};

function GramLine({ totals }: { totals: MacroGrams }) {
  const { t } = useTranslation();
  const colors = useColors();
  return (
    <View className="mt-2 flex-row flex-wrap justify-between gap-x-3">
      {MACROS.map(({ key, labelKey, colorKey }) => {
        const grams = localNumber(`${fmt1(totals[key])} g`);
        return (
          <Text
            key={key}
            aria-label={`${t(labelKey)} ${grams}`}
            className="text-xs font-semibold"
            style={{ color: colors[colorKey] }}
          >
            {grams}
          </Text>
        );
      })}
    </View>
  );
}

function OverWeightWarning({ macroWeightSum, macroWeightBudget }: MacroWeightCheck) {
  const { t } = useTranslation();
  const { dangerStrong } = useColors();
  const text = t("addEntry.macroSumOverWeight", {
    sum: fmt1(macroWeightSum),
    weight: roundWhole(macroWeightBudget),
  });
  const [firstText] = useState(text);
  // A live region would say it again at each digit that is typed.
  useEffect(() => AccessibilityInfo.announceForAccessibility(firstText), [firstText]);
  return (
    <View className="mt-3 flex-row items-center gap-2">
      <View>
        <TriangleAlert size={16} color={dangerStrong} />
      </View>
      <Text accessibilityRole="alert" className="shrink text-xs text-danger-strong">
        {text}
      </Text>
    </View>
  );
}
