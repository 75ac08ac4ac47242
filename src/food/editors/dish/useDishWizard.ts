import { useState } from "react";
import { generateEntryName } from "@/food/editors/generateEntryName";
import { useStepChange } from "@/food/editors/steps/useStepChange";
import type { IngredientEdit } from "@/food/ingredients/useIngredientEditDraft";
import { useSystemBack } from "@/ui/screen/useSystemBack";
import type { DishForm } from "./useDishForm";

export type DishStep = 1 | 2;
export type IngredientStep = "weight" | "macros";

/** Where the user is: on a step of the dish, or on one of the ingredient that is open over it. */
export function useDishWizard(form: DishForm) {
  const { direction, changeStep } = useStepChange();
  const [step, setStep] = useState<DishStep>(1);
  const [ingredientStep, setIngredientStep] = useState<IngredientStep>("weight");

  const goToStep = (next: DishStep) => {
    if (next > step && !form.name.trim()) form.setName(generateEntryName());
    changeStep(next >= step ? "forward" : "back", () => setStep(next));
  };
  const goToIngredientStep = (next: IngredientStep) => {
    if (next === ingredientStep) return;
    changeStep(next === "macros" ? "forward" : "back", () => setIngredientStep(next));
  };
  const closeIngredient = () => changeStep("back", () => form.setEditingTempId(null));
  const goBackInIngredient = () =>
    ingredientStep === "macros" ? goToIngredientStep("weight") : closeIngredient();
  // Without an open ingredient it leaves the screen: of the dish itself, a draft stays.
  useSystemBack(form.editingTempId !== null && goBackInIngredient);
  return {
    direction,
    step,
    goToStep,
    ingredientStep,
    goToIngredientStep,
    openIngredient: (tempId: string) =>
      changeStep("forward", () => {
        setIngredientStep("weight");
        form.setEditingTempId(tempId);
      }),
    closeIngredient,
    goBackInIngredient,
    applyIngredient: (tempId: string, edit: IngredientEdit) =>
      changeStep("back", () => form.applyRowEdit(tempId, edit)),
  };
}

export type DishWizard = ReturnType<typeof useDishWizard>;
