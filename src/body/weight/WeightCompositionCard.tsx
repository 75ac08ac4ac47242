import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import { Easing, ReduceMotion, useAnimatedStyle } from "react-native-reanimated";
import { localNumber } from "@/i18n/localNumber";
import { Badge } from "@/ui/lists/Badge";
import { Card } from "@/ui/lists/Card";
import { SectionHeader } from "@/ui/lists/SectionHeader";
import { AnimatedView } from "@/ui/theme/animated";
import { mixHex, type Palette } from "@/ui/theme/palette";
import { useColors } from "@/ui/theme/theme";
import { useAnimatedTarget } from "@/ui/theme/useAnimatedTarget";
import { fmt1, roundWhole, sum } from "@/values/numbers";
import type { WeightBreakdown } from "./computeBreakdown";

interface WeightCompositionCardProps extends WeightBreakdown {
  weightKg: number;
  className?: string;
}

/** What a body's weight is made of. */
export function WeightCompositionCard({
  weightKg,
  className,
  ...breakdown
}: WeightCompositionCardProps) {
  const { t } = useTranslation();
  const colors = useColors();
  const parts = PARTS.map(({ key, color }) => ({
    key,
    label: t(`addWeight.${key}`),
    color: colors[color],
    kg: Math.max(0, breakdown[key]),
  }));
  const partsKg = sum(parts.map(({ kg }) => kg));
  const toPercent = (kg: number) => (kg / (weightKg > 0 ? weightKg : 1)) * 100;
  const [dominant] = [...parts].sort((a, b) => b.kg - a.kg);
  const inKg = (kg: number) => localNumber(`${fmt1(kg)} ${t("addWeight.kgUnit")}`);

  return (
    <Card className={className}>
      <View className="mb-1 flex-row flex-wrap items-center justify-between gap-x-2 gap-y-1">
        <SectionHeader uppercase label={t("addWeight.breakdownTitle")} className="" />
        {dominant && dominant.kg > 0 && (
          <Badge
            size="large"
            className="max-w-full"
            label={t("entryDetail.dominantMacro", {
              macro: dominant.label,
              pct: roundWhole(toPercent(dominant.kg)),
            })}
            bgColor={mixHex(dominant.color, colors.card, 0.18)}
            textColor={dominant.color}
          />
        )}
      </View>
      <View className="mb-3 flex-row flex-wrap items-baseline justify-between gap-x-3">
        <Text className="text-[34px] font-bold text-foreground">
          {localNumber(fmt1(weightKg))}
          <Text className="text-base font-normal text-muted">{` ${t("addWeight.kgUnit")}`}</Text>
        </Text>
        <Text className="shrink text-xs text-muted">
          {t("addWeight.compositionSum", { sum: fmt1(partsKg) })}
          {" · "}
          {t("addWeight.ofBodyWeightKg", { weight: fmt1(weightKg) })}
        </Text>
      </View>
      <View className="h-2 flex-row overflow-hidden rounded-full bg-border">
        {parts.map(({ key, color, kg }) => (
          <BarSegment key={key} percent={toPercent(kg)} color={color} />
        ))}
      </View>
      <View className="mt-3 flex-row flex-wrap gap-x-4 gap-y-1">
        {parts.map(({ key, label, color, kg }) => (
          <Text key={key} className="text-xs text-muted">
            {`${label} `}
            <Text className="font-semibold" style={{ color }}>
              {inKg(kg)}
            </Text>
          </Text>
        ))}
        <Text className="text-xs text-muted">
          {`${t("addWeight.restOfBody")} ${inKg(Math.max(0, weightKg - partsKg))}`}
        </Text>
      </View>
    </Card>
  );
}

/** In the order in which they follow each other; of two that weigh the same the first one leads. */
const PARTS = [
  { key: "muscleKg", color: "success" },
  { key: "fatKg", color: "chartFat" },
  { key: "visceralFatKg", color: "macroFat" },
] as const satisfies { key: keyof WeightBreakdown; color: keyof Palette }[];

/** The bar cuts off what reaches beyond it. */
function BarSegment({ percent, color }: { percent: number; color: string }) {
  const width = useAnimatedTarget(percent, MOVING);
  const style = useAnimatedStyle(() => ({ width: `${width.value}%` }));
  return <AnimatedView className="shrink-0" style={[{ backgroundColor: color }, style]} />;
}

const MOVING = {
  duration: 300,
  easing: Easing.out(Easing.cubic),
  reduceMotion: ReduceMotion.Never,
};
