import type { ComponentProps } from "react";
import { useDayImpact } from "@/food/editors/steps/LoggedDay";
import { Step2Weight } from "@/food/editors/steps/Step2Weight";
import { Step3Macros } from "@/food/editors/steps/Step3Macros";
import { Step4Summary } from "@/food/editors/steps/Step4Summary";
import type { EntryTotals } from "@/food/portion/entryTotals";
import { FoodNameField } from "@/food/search/FoodNameField";
import { Card } from "@/ui/lists/Card";
import { BarcodeField } from "./BarcodeField";
import { MacroSumNotice } from "./MacroSumNotice";
import { Step1Food } from "./Step1Food";
import { WizardSelectedFoodSummary } from "./WizardSelectedFoodSummary";
import { STEP } from "./wizardSteps";

interface WizardStepBodyProps extends ComponentProps<typeof Step1Food> {
  onPressPercentInfo: () => void;
}

/** The step of the food editor that is in front. */
export function WizardStepBody(props: WizardStepBodyProps) {
  const { form, wizard, barcode } = props;
  const Step = STEP_BODIES[wizard.role];
  return (
    <>
      {wizard.current > 1 && (
        <>
          <MacroSumNotice wizard={wizard} />
          <WizardSelectedFoodSummary form={form} wizard={wizard} barcode={barcode} />
        </>
      )}
      <Step {...props} />
    </>
  );
}

const STEP_BODIES = {
  [STEP.food]: Step1Food,
  [STEP.amount]: AmountStep,
  [STEP.macros]: MacrosStep,
  [STEP.summary]: SummaryStep,
};

function AmountStep({ form }: WizardStepBodyProps) {
  return <Step2Weight food={form} />;
}

function MacrosStep({ form, wizard, onPressPercentInfo }: WizardStepBodyProps) {
  return (
    <>
      <Step3Macros
        food={form}
        isLocked={wizard.areMacrosLocked}
        onPressPercentInfo={onPressPercentInfo}
      />
      {form.libraryId && <BarcodeField form={form} />}
    </>
  );
}

function SummaryStep(props: WizardStepBodyProps) {
  const { calculated, libraryId } = props.form;
  if (!calculated) return <UnweighedFood {...props} />;
  if (libraryId) return <Step4Summary calculated={calculated} />;
  return <EatenFood calculated={calculated} />;
}

function EatenFood({ calculated }: { calculated: EntryTotals }) {
  return <Step4Summary calculated={calculated} impact={useDayImpact(calculated)} />;
}

/** Restored values may lack the weight that everything else is worked out from. */
function UnweighedFood({ form, onPressScanBarcode, onPressAiEstimate }: WizardStepBodyProps) {
  return (
    <Card>
      <FoodNameField
        food={form.food}
        isLocked={form.isLocked}
        isEdit={form.isEdit}
        onChangeFood={form.renameFood}
        onPressScanBarcode={onPressScanBarcode}
        onPressAiEstimate={onPressAiEstimate}
      />
    </Card>
  );
}
