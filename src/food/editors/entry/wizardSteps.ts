import type { ParseKeys } from "i18next";
import type { AddEntryRouteParams } from "./entryValues";

export const STEP = { food: 1, amount: 2, macros: 3, summary: 4 } as const;

/** What a step is about. */
export type StepRole = (typeof STEP)[keyof typeof STEP];

interface WizardStep {
  role: StepRole;
  labelKey: ParseKeys;
}

const FULL_LAYOUT: readonly WizardStep[] = [
  { role: STEP.food, labelKey: "addEntry.stepper.step1" },
  { role: STEP.amount, labelKey: "addEntry.stepper.step2" },
  { role: STEP.macros, labelKey: "addEntry.stepper.step3" },
  { role: STEP.summary, labelKey: "addEntry.stepper.step4" },
];

/** Its first step also has the amount. */
const COMPACT_LAYOUT: readonly WizardStep[] = [
  { role: STEP.food, labelKey: "addEntry.stepper.step1Locked" },
  { role: STEP.macros, labelKey: "addEntry.stepper.step3" },
  { role: STEP.summary, labelKey: "addEntry.stepper.step4" },
];

interface WizardCase {
  isEdit: boolean;
  isLocked: boolean;
}

/** A food that is known already needs fewer steps. Positions in them count from 1. */
export function wizardSteps({ isEdit, isLocked }: WizardCase): readonly WizardStep[] {
  return isEdit || isLocked ? COMPACT_LAYOUT : FULL_LAYOUT;
}

/** Up to this position, going back leaves the wizard. */
export function startPosition(params: AddEntryRouteParams, { isLocked }: WizardCase): number {
  return params.fromPaste === "1" && !isLocked ? 2 : 1;
}

/** The position that the wizard opens on. */
export function openingPosition(params: AddEntryRouteParams, wizard: WizardCase): number {
  const isSuggestion = params.fromSuggestion === "1" && !wizard.isEdit && !wizard.isLocked;
  return isSuggestion ? 2 : startPosition(params, wizard);
}

export interface WizardState {
  steps: readonly WizardStep[];
  /** Whether the food can be saved from every step. */
  isQuickSave: boolean;
  hasWeight: boolean;
  hasMacroWeightError: boolean;
}

export function roleAt({ steps }: Pick<WizardState, "steps">, position: number): StepRole {
  return steps[position - 1]?.role ?? STEP.summary;
}

export function canAdvanceFromStep(wizard: WizardState, position: number): boolean {
  if (position >= wizard.steps.length) return false;
  const role = roleAt(wizard, position);
  if (role === STEP.macros && wizard.hasMacroWeightError) return false;
  return wizard.hasWeight || (!wizard.isQuickSave && role !== STEP.amount);
}

/** The furthest position that the steps from this one on let the user go to. */
export function maxReachable(wizard: WizardState, position: number): number {
  return canAdvanceFromStep(wizard, position) ? maxReachable(wizard, position + 1) : position;
}
