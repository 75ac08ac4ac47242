import { useRef, useState } from "react";
import { useTranslation } from "react-i18next";
import { useToday } from "@/diet/day/useToday";
import { useUIStore } from "@/diet/day/useUIStore";
import { MissingDish } from "@/food/dishes/MissingDish";
import { loggingDate } from "@/food/editors/loggingDate";
import { LoggedDay } from "@/food/editors/steps/LoggedDay";
import { StepPage } from "@/food/editors/steps/StepPage";
import { WizardBody } from "@/food/editors/steps/WizardBody";
import { IngredientEditor } from "@/food/ingredients/IngredientEditor";
import { useIngredientEditDraft } from "@/food/ingredients/useIngredientEditDraft";
import { useFoodBarcodesByName } from "@/food/library/useFoodBarcodesByName";
import { useMealTags } from "@/food/tags/useMealTags";
import { foodNameKey } from "@/records/foodNameKey";
import type { IngredientRow } from "@/records/ingredientRows";
import { useAppAlert } from "@/ui/overlays/useAppAlert";
import { useRouteParams } from "@/ui/screen/useRouteParams";
import { AddDishSheets } from "./AddDishSheets";
import { DishActionBar } from "./DishActionBar";
import { DishStepBar } from "./DishStepBar";
import type { AddDishRouteParams, DishStart } from "./dishStart";
import { Step1Ingredients } from "./Step1Ingredients";
import { Step2Summary } from "./Step2Summary";
import { useAddDishHeader } from "./useAddDishHeader";
import { useDishForm } from "./useDishForm";
import { useDishFormActions } from "./useDishFormActions";
import { useDishStart } from "./useDishStart";
import { useDishWizard } from "./useDishWizard";

/** Composes a new dish, or changes one. */
export function AddDishModal() {
  const params: AddDishRouteParams = useRouteParams();
  const { start, ...missing } = useDishStart(params);
  return start ? <DishEditor params={params} start={start} /> : <MissingDish {...missing} />;
}

function DishEditor({ params, start }: { params: AddDishRouteParams; start: DishStart }) {
  const { t } = useTranslation();
  const dishId = params.id || undefined;
  const isFromBasket = Boolean(params.fromSimulation);
  const date = loggingDate(
    useUIStore((state) => state.currentDate),
    useToday(),
  );
  const { alertMsg, showAlert, clearAlert } = useAppAlert();
  const [isMoreOpen, setIsMoreOpen] = useState(false);
  const [isAiSheetOpen, setIsAiSheetOpen] = useState(false);
  const listOffset = useRef(0);

  // Read for the whole editor: the user comes back to them from each ingredient.
  const mealTags = useMealTags();
  const form = useDishForm(start, dishId);
  const actions = useDishFormActions({
    dishId,
    isFromPaste: Boolean(params.fromPaste),
    form,
    date,
    onMissingIngredients: () => showAlert(t("addDish.missingIngredients")),
    onUnweightedIngredients: (names) =>
      showAlert(t("addDish.unweightedIngredients", { names: names.join(", ") })),
  });
  const wizard = useDishWizard(form);
  const openRow = form.ingredients.find(({ tempId }) => tempId === form.editingTempId) ?? null;
  const ingredient = useIngredientEditDraft(openRow);
  const libraryBarcodes = useFoodBarcodesByName(form.ingredients.map((row) => row.food_name));
  const barcodeOf = (row: IngredientRow) =>
    row.barcode ?? libraryBarcodes.get(foodNameKey(row.food_name));
  useAddDishHeader({ params, form, actions, wizard });

  const { direction, step, ingredientStep } = wizard;
  return (
    <LoggedDay date={date} isSaving={actions.isSaving}>
      <WizardBody
        form={form}
        saving={actions.isSaving}
        scene={`${step} ${form.editingTempId} ${ingredientStep}`}
        progress={<DishStepBar wizard={wizard} form={form} />}
        footer={
          <DishActionBar
            wizard={wizard}
            form={form}
            actions={actions}
            ingredient={ingredient}
            isEdit={dishId !== undefined}
            onMore={dishId && isFromBasket ? undefined : () => setIsMoreOpen(true)}
          />
        }
      >
        {openRow ? (
          <StepPage key={ingredientStep} direction={direction}>
            <IngredientEditor
              step={ingredientStep}
              ingredient={ingredient}
              barcode={barcodeOf(openRow)}
            />
          </StepPage>
        ) : (
          <StepPage key={step} direction={direction} scroll={step === 2}>
            {step === 1 ? (
              <Step1Ingredients
                form={form}
                mealTags={mealTags}
                barcodeOf={barcodeOf}
                offset={listOffset}
                onOpenIngredient={wizard.openIngredient}
                onPressAiEstimate={() => {
                  form.dropPendingBarcode();
                  setIsAiSheetOpen(true);
                }}
                onAddToSimulation={isFromBasket ? undefined : actions.addIngredientToSimulation}
              />
            ) : (
              <Step2Summary form={form} isEdit={dishId !== undefined} />
            )}
          </StepPage>
        )}
      </WizardBody>
      <AddDishSheets
        form={form}
        isAiSheetOpen={isAiSheetOpen}
        setIsAiSheetOpen={setIsAiSheetOpen}
        actions={actions}
        isEdit={dishId !== undefined}
        isFromBasket={isFromBasket}
        isMoreOpen={isMoreOpen}
        setIsMoreOpen={setIsMoreOpen}
        alertMsg={alertMsg}
        clearAlert={clearAlert}
      />
    </LoggedDay>
  );
}
