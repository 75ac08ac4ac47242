import { useTranslation } from "react-i18next";
import { StepProgress } from "@/ui/forms/StepProgress";
import type { DishForm } from "./useDishForm";
import type { DishStep, DishWizard, IngredientStep } from "./useDishWizard";

interface DishStepBarProps {
  wizard: DishWizard;
  form: DishForm;
}

const INGREDIENT_STEPS: readonly IngredientStep[] = ["weight", "macros"];

/** The steps of the dish, or of the ingredient that is open. */
export function DishStepBar({ wizard, form }: DishStepBarProps) {
  const { t } = useTranslation();
  if (form.editingTempId !== null) {
    return (
      <StepProgress
        key="ingredient"
        className="px-5 pt-4"
        steps={[t("addEntry.stepper.step2"), t("addEntry.stepper.step3")]}
        current={INGREDIENT_STEPS.indexOf(wizard.ingredientStep) + 1}
        maxReachable={2}
        onStepPress={(step) => wizard.goToIngredientStep(INGREDIENT_STEPS[step - 1] ?? "weight")}
      />
    );
  }
  return (
    <StepProgress
      key="dish"
      className="px-5 pt-4"
      steps={[t("addDish.stepper.step1"), t("addDish.stepper.step2")]}
      current={wizard.step}
      maxReachable={form.ingredients.length > 0 ? 2 : wizard.step}
      onStepPress={(step) => wizard.goToStep(step as DishStep)}
    />
  );
}
