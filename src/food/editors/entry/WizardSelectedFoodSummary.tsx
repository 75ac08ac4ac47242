import { useTranslation } from "react-i18next";
import type { EntryTotals } from "@/food/portion/entryTotals";
import { readAmount, roundTo, roundWhole } from "@/values/numbers";
import { SelectedFoodCard } from "./SelectedFoodCard";
import { STEP, type StepRole } from "./wizardSteps";

interface WizardSelectedFoodSummaryProps {
  /** The step in front. */
  step: StepRole;
  food: string;
  barcode?: string | null;
  /** Grams of one piece, as they were typed. */
  weight: string;
  pieceCount: number;
  calculated: EntryTotals | null;
  onEditFood: () => void;
  onEditWeight: () => void;
}

/** What the steps before the one in front have settled. */
export function WizardSelectedFoodSummary({
  step,
  food,
  barcode,
  weight,
  pieceCount,
  calculated,
  onEditFood,
  onEditWeight,
}: WizardSelectedFoodSummaryProps) {
  const { t } = useTranslation();
  if (step === STEP.food) return null;
  const total = roundWhole(calculated?.totalWeight ?? readAmount(weight) * pieceCount);
  const amount = t("addEntry.weightPiecesOnly", {
    // A third of 100 g has no end.
    weight: roundTo(readAmount(weight), 2),
    pieces: pieceCount,
    pieceLabel: t("addEntry.pieceLabel", { count: pieceCount }),
    total,
  });
  return (
    <>
      <SelectedFoodCard name={food} barcode={barcode} onPress={onEditFood} />
      {step > STEP.amount && <SelectedFoodCard name={amount} onPress={onEditWeight} />}
    </>
  );
}
