import { useTranslation } from "react-i18next";
import { sumMacroGrams } from "@/food/portion/entryTotals";
import { PortionMacroCard } from "@/food/portion/PortionMacroCard";
import type { Totals } from "@/records/totals";
import { roundClean } from "@/values/numbers";

interface DishTotalsCardProps {
  totals: Totals;
  /** Grams. */
  weight: number;
}

/** What the ingredients of a dish add up to. */
export function DishTotalsCard({ totals, weight }: DishTotalsCardProps) {
  const { t } = useTranslation();
  const macroWeightSum = sumMacroGrams(totals);
  return (
    <PortionMacroCard
      label={t("addDish.totalMacros")}
      kcal={totals.kcal}
      totals={totals}
      macroWeightSum={macroWeightSum}
      macroWeightBudget={weight}
      // Without the traces of the sums, or pure sugar would contain more than it weighs.
      hasMacroWeightError={roundClean(macroWeightSum - weight) > 0}
      kcalUnit={t("addEntry.kcalUnit")}
      per100gKcal={weight > 0 ? (totals.kcal / weight) * 100 : null}
    />
  );
}
