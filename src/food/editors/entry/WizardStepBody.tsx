import { router } from "expo-router";
import { useTranslation } from "react-i18next";
import { useDayImpact } from "@/food/editors/steps/LoggedDay";
import { Step1Food } from "@/food/editors/steps/Step1Food";
import { Step2Weight } from "@/food/editors/steps/Step2Weight";
import { Step3Macros } from "@/food/editors/steps/Step3Macros";
import { Step4Summary } from "@/food/editors/steps/Step4Summary";
import type { EntryTotals } from "@/food/portion/entryTotals";
import { FoodNameField } from "@/food/search/FoodNameField";
import type { useMealTags } from "@/food/tags/useMealTags";
import { Card } from "@/ui/lists/Card";
import { MacroSumNotice } from "./MacroSumNotice";
import type { EntryForm } from "./useEntryForm";
import type { EntryWizard } from "./useEntryWizard";
import { WizardSelectedFoodSummary } from "./WizardSelectedFoodSummary";
import { STEP } from "./wizardSteps";

interface WizardStepBodyProps {
  form: EntryForm;
  wizard: EntryWizard;
  mealTags: ReturnType<typeof useMealTags>;
  /** The code that the food is shown with. */
  barcode: string | null;
  onPressAiEstimate: () => void;
  onPressPercentInfo: () => void;
}

/** The step of the food editor that is in front. */
export function WizardStepBody(props: WizardStepBodyProps) {
  const { form, wizard, barcode } = props;
  const { isCompact, current, role, goToStep } = wizard;
  const Step = STEP_BODIES[role];
  return (
    <>
      {role === STEP.food && <Step {...props} />}
      {current > 1 && (
        <>
          <MacroSumNotice wizard={wizard} />
          <WizardSelectedFoodSummary
            step={role}
            food={form.food}
            barcode={barcode}
            weight={form.weight}
            pieceCount={form.pieceCount}
            calculated={form.calculated}
            onEditFood={() => goToStep(1)}
            onEditWeight={() => goToStep(isCompact ? 1 : 2)}
          />
        </>
      )}
      {role !== STEP.food && <Step {...props} />}
    </>
  );
}

const STEP_BODIES = {
  [STEP.food]: FoodStep,
  [STEP.amount]: AmountStep,
  [STEP.macros]: MacrosStep,
  [STEP.summary]: SummaryStep,
};

function FoodStep(props: WizardStepBodyProps) {
  const { form, wizard, mealTags, barcode, onPressAiEstimate } = props;
  const { goToStep, isCompact } = wizard;
  const createdBarcode = form.barcodeFromCreate ? form.barcode : null;
  return (
    <Step1Food
      entryDate={form.entryDate}
      onChangeEntryDate={form.setEntryDate}
      tags={mealTags.tags}
      tagsLoading={mealTags.loading}
      tagsError={mealTags.error}
      onRetryTags={mealTags.retry}
      tagId={form.tagId}
      onChangeTagId={form.setTagId}
      isLocked={form.isLocked || form.isEdit}
      isEdit={form.isEdit}
      showMealDate={!form.libraryId}
      food={form.food}
      onChangeFood={form.setFood}
      barcode={barcode}
      onPressScanBarcode={() => scanBarcode(form)}
      onPressAiEstimate={onPressAiEstimate}
      libraryMode={form.libraryMode}
      pendingBarcode={form.pendingBarcode ?? createdBarcode}
      weightSection={isCompact ? <AmountStep form={form} /> : undefined}
      onSelectSuggestion={(food) =>
        goToStep(2, { skipNaming: true, run: () => form.applySuggestion(food) })
      }
      onUseCustom={(name, overwriteId) =>
        goToStep(2, { skipNaming: true, run: () => form.applyCustomName(name, overwriteId) })
      }
    />
  );
}

function AmountStep({ form }: Pick<WizardStepBodyProps, "form">) {
  return (
    <Step2Weight
      macroMode={form.macroMode}
      pieceCount={form.pieceCount}
      weight={form.weight}
      onChangeWeight={form.setWeight}
      per100gKcal={form.per100gKcal}
      onChangePieces={(pieces) => form.setPieces(String(pieces))}
    />
  );
}

function MacrosStep({ form, wizard, onPressPercentInfo }: WizardStepBodyProps) {
  return (
    <Step3Macros
      macroMode={form.macroMode}
      onChangeMacroMode={form.switchMacroMode}
      kcalPer100={form.kcalPer100}
      fatPer100={form.fatPer100}
      carbsPer100={form.carbsPer100}
      proteinPer100={form.proteinPer100}
      fiberPer100={form.fiberPer100}
      onChangeFat={form.setFat}
      onChangeCarbs={form.setCarbs}
      onChangeProtein={form.setProtein}
      onChangeFiber={form.setFiber}
      fatRef={form.fatRef}
      carbsRef={form.carbsRef}
      proteinRef={form.proteinRef}
      fiberRef={form.fiberRef}
      isLocked={wizard.areMacrosLocked}
      calculated={form.calculated}
      {...wizard.macroWeight}
      weight={form.weight}
      per100gKcal={form.per100gKcal}
      onPressPercentInfo={onPressPercentInfo}
      {...useBarcodeField(form)}
    />
  );
}

/** Only a food of the library has its code among its values. */
function useBarcodeField({ libraryId, barcode, changeBarcode, barcodeError }: EntryForm) {
  const { t } = useTranslation();
  if (!libraryId) return {};
  return {
    barcode: barcode ?? "",
    onChangeBarcode: changeBarcode,
    onScanBarcode: () => router.push("/scan-barcode?codeOnly=1"),
    barcodeError: barcodeError ? t(barcodeError.key, barcodeError.params) : undefined,
  };
}

function SummaryStep({ form, onPressAiEstimate }: WizardStepBodyProps) {
  const { calculated, libraryId } = form;
  if (!calculated) return <UnweighedFood form={form} onPressAiEstimate={onPressAiEstimate} />;
  if (libraryId) return <Step4Summary calculated={calculated} />;
  return <EatenFood calculated={calculated} />;
}

function EatenFood({ calculated }: { calculated: EntryTotals }) {
  return <Step4Summary {...useDayImpact(calculated)} calculated={calculated} />;
}

/** Restored values may lack the weight that everything else is worked out from. */
function UnweighedFood({
  form,
  onPressAiEstimate,
}: Pick<WizardStepBodyProps, "form" | "onPressAiEstimate">) {
  return (
    <Card>
      <FoodNameField
        food={form.food}
        isLocked={form.isLocked}
        isEdit={form.isEdit}
        onChangeFood={form.renameFood}
        onPressScanBarcode={() => scanBarcode(form)}
        onPressAiEstimate={onPressAiEstimate}
      />
    </Card>
  );
}

function scanBarcode(form: EntryForm) {
  form.dropBarcode();
  router.push("/scan-barcode");
}
