import { canAdvanceFromStep, maxReachable, openingPosition, wizardSteps } from "./wizardSteps";

const FULL = wizardSteps({ isEdit: false, isLocked: false });
const COMPACT = wizardSteps({ isEdit: true, isLocked: false });

const food = { isEdit: false, isLocked: false };

test.each([
  ["a new food", {}, food, 1],
  ["a suggestion", { fromSuggestion: "1" }, food, 2],
  ["pasted values", { fromPaste: "1" }, food, 2],
  ["a locked suggestion", { fromSuggestion: "1" }, { ...food, isLocked: true }, 1],
  ["a locked paste", { fromPaste: "1" }, { ...food, isLocked: true }, 1],
  ["an edited suggestion", { fromSuggestion: "1" }, { ...food, isEdit: true }, 1],
])("%s opens on its step", (_, params, wizard, position) => {
  expect(openingPosition(params, wizard)).toBe(position);
});

const sound = { steps: FULL, isQuickSave: false, hasWeight: true, hasMacroWeightError: false };

test.each([
  ["every step of a sound food", sound, [1, 2, 3], 4],
  ["the amount without a weight", { ...sound, hasWeight: false }, [1, 3], 2],
  ["the macros of a food that holds too much", { ...sound, hasMacroWeightError: true }, [1, 2], 3],
  ["a suggestion without a weight", { ...sound, isQuickSave: true, hasWeight: false }, [], 1],
  ["an edited food", { ...sound, steps: COMPACT, isQuickSave: true }, [1, 2], 3],
  [
    "the macros of an edited food that holds too much",
    { ...sound, steps: COMPACT, isQuickSave: true, hasMacroWeightError: true },
    [1],
    2,
  ],
])("what the wizard lets pass: %s", (_, wizard, passable, furthest) => {
  expect([1, 2, 3, 4].filter((position) => canAdvanceFromStep(wizard, position))).toEqual(passable);
  expect(maxReachable(wizard, 1)).toBe(furthest);
});
