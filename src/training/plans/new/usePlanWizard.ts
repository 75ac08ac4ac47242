import { useFocusEffect } from "expo-router/react-navigation";
import { useCallback, useState } from "react";
import { BackHandler, Keyboard } from "react-native";
import { useStepChange } from "@/food/editors/steps/useStepChange";
import { useStableCallback } from "@/ui/useStableCallback";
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
  useSystemBack(() => {
    if (position > 1) goTo(position - 1);
    return position > 1;
  });
  return {
    position,
    step: PLAN_WIZARD_STEPS[position - 1] ?? "target",
    direction,
    /** The last step that can be opened. */
    reachable: firstInvalid < 0 ? PLAN_WIZARD_STEPS.length : firstInvalid + 1,
    goTo,
  };
}

/** Nothing keeps the answers of a wizard that is closed: one step back must not cost them. */
function useSystemBack(goBack: () => boolean) {
  const onBack = useStableCallback(goBack);
  useFocusEffect(
    useCallback(() => {
      const subscription = BackHandler.addEventListener("hardwareBackPress", onBack);
      return () => subscription.remove();
    }, [onBack]),
  );
}
