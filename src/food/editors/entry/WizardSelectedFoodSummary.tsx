import { useTranslation } from "react-i18next";
import { readAmount, roundTo, roundWhole } from "@/values/numbers";
import { SelectedFoodCard } from "./SelectedFoodCard";
import type { EntryForm } from "./useEntryForm";
import type { EntryWizard } from "./useEntryWizard";
import { STEP } from "./wizardSteps";

interface WizardSelectedFoodSummaryProps {
  form: EntryForm;
  wizard: EntryWizard;
  /** The code that the food is shown with. */
  barcode: string | null;
}

/** What the steps before the one in front have settled. */
export function WizardSelectedFoodSummary({
  form,
  wizard,
  barcode,
}: WizardSelectedFoodSummaryProps) {
  const { t } = useTranslation();
  const { pieceCount } = form;
  const { role, isCompact, goToStep } = wizard;
  const pieceWeight = readAmount(form.weight);
  const amount = t("addEntry.weightPiecesOnly", {
    // A third of 100 g has no end.
    weight: roundTo(pieceWeight, 2),
    pieces: pieceCount,
    pieceLabel: t("addEntry.pieceLabel", { count: pieceCount }),
    total: roundWhole(pieceWeight * pieceCount),
  });
  return (
    <>
      <SelectedFoodCard name={form.food} barcode={barcode} onPress={() => goToStep(1)} />
      {role > STEP.amount && (
        <SelectedFoodCard name={amount} onPress={() => goToStep(isCompact ? 1 : 2)} />
      )}
    </>
  );
}
