import { router } from "expo-router";
import { useEffect, useState } from "react";
import { useTranslation } from "react-i18next";
import { View } from "react-native";
import { useEntryRow } from "@/food/dishes/useEntryRow";
import type { EntryLinks } from "@/food/dishes/useEntrySourceDish";
import { LoggedDay } from "@/food/editors/steps/LoggedDay";
import { StepPage } from "@/food/editors/steps/StepPage";
import { WizardBody } from "@/food/editors/steps/WizardBody";
import { useFoodBarcode } from "@/food/library/useFoodBarcode";
import { useMealTags } from "@/food/tags/useMealTags";
import { StepProgress } from "@/ui/forms/StepProgress";
import { useAppAlert } from "@/ui/overlays/useAppAlert";
import { useRouteParams } from "@/ui/screen/useRouteParams";
import { AddEntrySheets } from "./AddEntrySheets";
import type { AddEntryRouteParams } from "./entryValues";
import { MacroSumNotice } from "./MacroSumNotice";
import { useAddEntryHeader } from "./useAddEntryHeader";
import { type EntryForm, useEntryForm } from "./useEntryForm";
import { type EntryFormActions, useEntryFormActions } from "./useEntryFormActions";
import { type EntryWizard, useEntryWizard } from "./useEntryWizard";
import { WizardActionBar } from "./WizardActionBar";
import { WizardStepBody } from "./WizardStepBody";

/** Leads through one food: what it is, how much of it, its macros, and what it does to the day. */
export function AddEntryModal() {
  const { t } = useTranslation();
  const params: AddEntryRouteParams = useRouteParams();
  const { id, simId, libraryId } = params;
  const mealTags = useMealTags();
  const { alertMsg, showAlert, clearAlert } = useAppAlert();
  const [saveActionsOpen, setSaveActionsOpen] = useState(false);
  const [aiSheetOpen, setAiSheetOpen] = useState(false);

  const form = useEntryForm(params);
  const wizard = useEntryWizard(params, form);
  const actions = useEntryFormActions({
    id,
    simId,
    libraryId,
    form,
    onInvalid: (errorKey) => showAlert(t(errorKey)),
    onAlert: showAlert,
  });
  const { labelKey, save } = mainAction(form, actions, wizard);
  const entryLinks = useEntryRow(id);
  const barcode = useShownBarcode(form, entryLinks);
  useAddEntryHeader({ params, form, actions, entryLinks });
  useScannerAtOpening(params);

  return (
    <LoggedDay date={form.entryDate} editedEntryId={id} isSaving={actions.isSaving}>
      <WizardBody
        form={form}
        saving={actions.isSaving}
        scene={String(wizard.current)}
        progress={
          <StepProgress
            steps={wizard.steps.map((step) => t(step.labelKey))}
            current={wizard.current}
            maxReachable={wizard.maxReachable}
            onStepPress={wizard.goToStep}
            className="px-5 pt-4"
          />
        }
        footer={
          <View className="gap-3">
            {/* Under the amount it would be out of sight on most screens. */}
            {wizard.current === 1 && <MacroSumNotice wizard={wizard} />}
            <WizardActionBar
              wizard={wizard}
              hasPendingBarcode={form.pendingBarcode !== null}
              saveLabel={t(labelKey)}
              onSave={save}
              isSaving={actions.isSaving}
              onMore={libraryId ? undefined : () => setSaveActionsOpen(true)}
            />
          </View>
        }
      >
        <StepPage key={wizard.current} direction={wizard.direction}>
          <WizardStepBody
            form={form}
            wizard={wizard}
            mealTags={mealTags}
            barcode={barcode}
            onPressScanBarcode={() => {
              form.dropBarcode();
              router.push("/scan-barcode");
            }}
            onPressAiEstimate={() => {
              form.dropBarcode();
              setAiSheetOpen(true);
            }}
            onPressPercentInfo={() => showAlert(t("addEntry.help.macroPercentOver100.body"))}
          />
        </StepPage>
      </WizardBody>
      <AddEntrySheets
        form={form}
        actions={actions}
        aiSheetOpen={aiSheetOpen}
        setAiSheetOpen={setAiSheetOpen}
        saveActionsOpen={saveActionsOpen}
        setSaveActionsOpen={setSaveActionsOpen}
        alertMsg={alertMsg}
        clearAlert={clearAlert}
        goToStep2={() => wizard.goToStep(2, { skipNaming: true })}
        showAddToSimulation={!simId}
      />
    </LoggedDay>
  );
}

function mainAction(form: EntryForm, actions: EntryFormActions, { goToStep }: EntryWizard) {
  const saveLibraryEditOrShowError = async () => {
    const hasBarcodeError = await actions.saveLibraryEdit();
    if (hasBarcodeError) goToStep(MACROS_OF_LIBRARY_FOOD);
  };
  if (form.libraryId) {
    return { labelKey: "addEntry.updateLibraryItem", save: saveLibraryEditOrShowError } as const;
  }
  if (form.libraryMode) {
    return { labelKey: "addEntry.addToLibrary", save: actions.addToLibrary } as const;
  }
  const labelKey = form.isEdit ? "addEntry.updateEntry" : "addEntry.saveEntry";
  return { labelKey, save: actions.save } as const;
}

/** The step with the barcode field. */
const MACROS_OF_LIBRARY_FOOD = 2;

/** An edited entry has the code of the library's food that it was logged from. */
function useShownBarcode(form: EntryForm, entry: EntryLinks | null): string | null {
  const foodBarcode = useFoodBarcode(entry?.foodId);
  return form.libraryId ? form.initialBarcode : (form.barcode ?? foodBarcode);
}

function useScannerAtOpening({ scan }: AddEntryRouteParams) {
  useEffect(() => {
    if (scan === "1") router.push("/scan-barcode");
  }, [scan]);
}
