import { useState } from "react";
import { Keyboard } from "react-native";
import { useStepChange } from "@/food/editors/steps/useStepChange";
import { useSystemBack } from "@/ui/screen/useSystemBack";
import { PLAN_WIZARD_STEPS, type PlanWizardStep } from "./planFormErrors";

/** Which step is in front, counted from 1, and where the user can go from there. */
export function usePlanWizard(isStepValid: (step: PlanWizardStep) => boolean) {
  const [position, setPosition] = useState(1);
  const { direction, changeStep } = useStepChange();
  const firstInvalid = PLAN_WIZARD_STEPS.findIndex((step) => !isStepValid(step));
  const goTo = (target: number) => {
    Keyboard.dismiss();
    changeStep(target >= position ? "forward" : "back", () => setPosition(target));
  };
  useSystemBack(position > 1 && (() => goTo(position - 1)));
  return {
    position,
    step: PLAN_WIZARD_STEPS[position - 1] ?? "target",
    direction,
    /** The last step that can be opened. */
    reachable: firstInvalid < 0 ? PLAN_WIZARD_STEPS.length : firstInvalid + 1,
    goTo,
  };
}
