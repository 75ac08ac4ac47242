import { useTranslation } from "react-i18next";
import { ScanDataNotice } from "@/food/scanner/ScanDataNotice";
import type { EntryWizard } from "./useEntryWizard";
import { STEP } from "./wizardSteps";

/** Why a food can't be saved from this step; the step of the macros says it itself. */
export function MacroSumNotice({ wizard }: { wizard: EntryWizard }) {
  const { t } = useTranslation();
  return (
    <ScanDataNotice
      visible={wizard.isQuickSave && wizard.hasMacroWeightError && wizard.role !== STEP.macros}
      message={t("addEntry.macroSumFixInMacros")}
    />
  );
}
