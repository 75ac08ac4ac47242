import { useTranslation } from "react-i18next";
import type { Totals } from "@/records/totals";
import { MACROS } from "@/ui/amounts/macroList";
import { useColors } from "@/ui/theme/theme";
import { roundAmount, roundWhole } from "@/values/numbers";
import { computeDominantMacro, computeMacroKcalShare } from "./macroKcalShare";
import { StackedSummaryCard } from "./StackedSummaryCard";

interface EnergySummaryCardProps extends Totals {
  /** Grams; 0 when it isn't known. */
  weight: number;
  className?: string;
}

/** The energy of a food, and which macros it comes from. */
export function EnergySummaryCard(props: EnergySummaryCardProps) {
  const { kcal, fat, carbs, protein, fiber, weight, className } = props;
  const { t } = useTranslation();
  const colors = useColors();
  const dominant = computeDominantMacro(computeMacroKcalShare(fat, carbs, protein, fiber), colors);
  return (
    <StackedSummaryCard
      className={className}
      label={t("addEntry.energyValue")}
      dominantBadge={
        dominant
          ? {
              label: t("entryDetail.dominantMacro", {
                macro: t(`today.${dominant.name}`).toLowerCase(),
                pct: dominant.pct,
              }),
              bg: dominant.bg,
              color: dominant.color,
            }
          : undefined
      }
      bigValue={String(roundAmount(kcal))}
      bigUnit={t("addEntry.kcalUnit")}
      secondaryBadge={
        weight > 0
          ? {
              label: `${roundWhole((kcal / weight) * 100)} ${t("entryDetail.perHundredG")}`,
              bg: colors.cardAlt,
              color: colors.sub,
            }
          : undefined
      }
      segments={MACROS.map(({ key, colorKey, kcalPerGram }) => ({
        color: colors[colorKey],
        amount: props[key] * kcalPerGram,
      }))}
    />
  );
}
