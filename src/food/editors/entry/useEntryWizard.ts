import { useEffect, useRef, useState } from "react";
import { generateEntryName } from "@/food/editors/generateEntryName";
import { useStepChange } from "@/food/editors/steps/useStepChange";
import { checkMacroWeight } from "@/food/portion/entryTotals";
import { readAmount } from "@/values/numbers";
import type { AddEntryRouteParams } from "./entryValues";
import type { EntryForm } from "./useEntryForm";
import {
  canAdvanceFromStep,
  maxReachable,
  openingPosition,
  roleAt,
  STEP,
  type StepRole,
  startPosition,
  type WizardState,
  wizardSteps,
} from "./wizardSteps";

interface StepOptions {
  /** The food has a name, or gets one from `run`. */
  skipNaming?: boolean;
  /** Changes the form just before the step shows. */
  run?: () => void;
}

/** Where the user is in the food editor, and where they can go from there. */
export function useEntryWizard(params: AddEntryRouteParams, form: EntryForm) {
  const { isEdit, isLocked, fromSuggestion, calculated } = form;
  const [current, setCurrent] = useState(() => openingPosition(params, form));
  const { direction, changeStep } = useStepChange();
  const state: WizardState = {
    steps: wizardSteps(form),
    isQuickSave: isEdit || isLocked || fromSuggestion,
    hasWeight: readAmount(form.weight) > 0,
    hasMacroWeightError: checkMacroWeight(calculated).hasMacroWeightError,
  };
  const role = roleAt(state, current);
  const areMacrosLocked = useMacrosLock(isLocked, state, role);
  const isCompact = state.steps.every((step) => step.role !== STEP.amount);
  useSnapshots(params, form, isCompact, current);

  const goToStep = (target: number, { skipNaming = false, run }: StepOptions = {}) => {
    const isLeavingFood = current === 1 && target > 1 && !skipNaming;
    changeStep(target >= current ? "forward" : "back", () => {
      if (isLeavingFood) completeFood(form);
      run?.();
      setCurrent(target);
    });
  };

  return {
    ...state,
    areMacrosLocked,
    isCompact,
    current,
    role,
    isLast: current >= state.steps.length,
    /** Up to here, going back leaves the screen. */
    start: startPosition(params, form),
    direction,
    canAdvance: canAdvanceFromStep(state, current),
    maxReachable: maxReachable(state, current),
    goToStep,
  };
}

export type EntryWizard = ReturnType<typeof useEntryWizard>;

/** What a food gets that the user leaves without a name, or with a scanned code. */
function completeFood(form: EntryForm) {
  if (form.food.trim() === "") form.setFood(generateEntryName());
  if (form.pendingBarcode !== null) form.commitBarcode();
}

/** A known food keeps its macros, unless they are wrong: nobody could save it then. */
function useMacrosLock(isLocked: boolean, { hasMacroWeightError }: WizardState, role: StepRole) {
  const [isUnlocked, setIsUnlocked] = useState(false);
  // It stays unlocked, since half of a corrected number may look right.
  if (hasMacroWeightError && role === STEP.macros && !isUnlocked) setIsUnlocked(true);
  return isLocked && !isUnlocked;
}

/** What "Restore" brings back: the food as it came, or as it was chosen on the first step. */
function useSnapshots(
  params: AddEntryRouteParams,
  form: EntryForm,
  isCompact: boolean,
  current: number,
) {
  const comesWithValues =
    form.isEdit || form.isLocked || params.fromPaste === "1" || params.fromSuggestion === "1";
  const last = useRef<number>(null);
  useEffect(() => {
    const isOpening = last.current === null;
    const leavesFood = last.current === 1 && current === 2 && !isCompact;
    last.current = current;
    if (isOpening ? comesWithValues : leavesFood) form.snapshotWizardValues();
  });
}
