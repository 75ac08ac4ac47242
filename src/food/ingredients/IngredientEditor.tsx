import type { IngredientStep } from "@/food/editors/dish/useDishWizard";
import { Step2Weight } from "@/food/editors/steps/Step2Weight";
import { Step3Macros } from "@/food/editors/steps/Step3Macros";
import { IngredientNameCard } from "./IngredientNameCard";
import type { IngredientDraft } from "./useIngredientEditDraft";

interface IngredientEditorProps {
  step: IngredientStep;
  ingredient: IngredientDraft;
  barcode: string | undefined;
}

/** One step of the editor for a single ingredient. */
export function IngredientEditor({ step, ingredient, barcode }: IngredientEditorProps) {
  return (
    <>
      <IngredientNameCard name={ingredient.name} barcode={barcode} />
      {step === "weight" ? <Step2Weight food={ingredient} /> : <Step3Macros food={ingredient} />}
    </>
  );
}
