import { router } from "expo-router";
import { useTranslation } from "react-i18next";
import { FormActionBar } from "@/ui/forms/FormActionBar";
import type { EntryWizard } from "./useEntryWizard";

interface WizardActionBarProps {
  wizard: EntryWizard;
  /** Whether the first step waits for a name for a scanned code. */
  hasPendingBarcode: boolean;
  saveLabel: string;
  onSave: () => void;
  isSaving: boolean;
  /** None where there is nothing else to do with the food. */
  onMore?: () => void;
}

/** Leads through the food editor: back, on, or straight to the end where the food is known. */
export function WizardActionBar({
  wizard,
  hasPendingBarcode,
  saveLabel,
  onSave,
  isSaving,
  onMore,
}: WizardActionBarProps) {
  const { t } = useTranslation();
  const { current, start, isLast, isQuickSave, canAdvance, goToStep } = wizard;
  const leaves = current <= start;
  const back = {
    onBack: leaves ? () => router.back() : () => goToStep(current - 1),
    backAccessibilityLabel: t(leaves ? "common.cancel" : "common.back"),
  };
  const goOn = () => goToStep(current + 1);

  if (!isLast && !isQuickSave) {
    const isNaming = current === 1 && hasPendingBarcode;
    return (
      <FormActionBar
        {...back}
        mainLabel={t(isNaming ? "foodLookup.createWithBarcode" : "common.next")}
        mainDisabled={!canAdvance}
        onMain={goOn}
      />
    );
  }
  const save = { mainLabel: saveLabel, onMain: onSave, mainLoading: isSaving };
  if (isLast) {
    return (
      <FormActionBar
        {...back}
        {...save}
        onMore={onMore}
        moreAccessibilityLabel={t("addEntry.moreActions")}
      />
    );
  }
  return (
    <FormActionBar
      {...back}
      {...save}
      mainDisabled={!wizard.hasWeight || wizard.hasMacroWeightError}
      onForward={goOn}
      forwardDisabled={!canAdvance}
      forwardAccessibilityLabel={t("common.next")}
    />
  );
}
