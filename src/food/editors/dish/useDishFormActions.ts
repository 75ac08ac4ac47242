import { router } from "expo-router";
import { useTranslation } from "react-i18next";
import { useDatabase } from "@/db/live/DatabaseProvider";
import { deleteDish } from "@/db/tables/dishes";
import { buildBasketArgsFromMacros, buildIngredientBasketArgs } from "@/diet/basket/basketArgs";
import { useSimulationBasketStore } from "@/diet/basket/useSimulationBasketStore";
import { confirmDishDeletion } from "@/food/dishes/confirmDishDeletion";
import { refreshBasket } from "@/food/dishes/refreshBasket";
import { generateEntryName } from "@/food/editors/generateEntryName";
import { goToDashboardForLoggedDate } from "@/food/editors/goToDashboardForLoggedDate";
import { goToDishesList } from "@/food/editors/goToDishesList";
import { useLibraryDiffOffer } from "@/food/editors/library/useLibraryDiffOffer";
import {
  type IngredientRow,
  rowsToPayload,
  sumRowTotalWeights,
  unweightedRowNames,
} from "@/records/ingredientRows";
import { useRunGuard } from "@/ui/forms/useRunGuard";
import { libraryQuestions } from "./libraryQuestions";
import { type FinishedDish, logDish, saveDish } from "./saveDish";
import type { DishForm } from "./useDishForm";

interface DishFormActionsOptions {
  /** The edited dish. */
  dishId: string | undefined;
  /** A new dish that was pasted leads on to the dishes. */
  isFromPaste: boolean;
  form: DishForm;
  /** The day on which the dish is logged. */
  date: string;
  onMissingIngredients: () => void;
  onUnweightedIngredients: (names: readonly string[]) => void;
}

/** Everything that the form can do with the dish, one thing at a time. */
export function useDishFormActions({
  dishId,
  isFromPaste,
  form,
  date,
  onMissingIngredients,
  onUnweightedIngredients,
}: DishFormActionsOptions) {
  const db = useDatabase();
  const { t } = useTranslation();
  const { ask, sheet: libraryDiff } = useLibraryDiffOffer();
  const { run, isSaving } = useRunGuard();
  const { ingredients, tagId, total } = form;
  const typedName = form.name.trim();
  const { add: addToBasket } = useSimulationBasketStore.getState();

  const hasAllWeights = () => {
    const names = unweightedRowNames(ingredients);
    if (names.length > 0) onUnweightedIngredients(names);
    return names.length === 0;
  };

  /** Null when something is missing, or the user doesn't want to save after all. */
  const finishDish = async (name: string): Promise<FinishedDish | null> => {
    if (!hasAllWeights()) return null;
    const payload = rowsToPayload(ingredients);
    if (payload.length === 0) {
      onMissingIngredients();
      return null;
    }
    const { items, settledNames } = libraryQuestions(form);
    const library = await ask(items, settledNames);
    return library && { name, tagId, ingredients: payload, library };
  };

  /** The dish is safe by now: whatever else fails, the form closes. */
  const endForm = async (leave: () => void) => {
    await form.clearDraftOnSave();
    await refreshBasket(db);
    return leave;
  };

  const store = async (name: string, editedId: string | undefined) => {
    const dish = await finishDish(name);
    if (!dish) return false;
    await form.saveAndRemoveDraft((tx) => saveDish(tx, dish, editedId));
    return endForm(dishId || !isFromPaste ? router.back : goToDishesList);
  };

  const log = async () => {
    const dish = await finishDish(typedName || generateEntryName());
    if (!dish) return false;
    await form.saveAndRemoveDraft((tx) => logDish(tx, dish, total, { date, dishId }));
    return endForm(() => goToDashboardForLoggedDate(date));
  };

  const remove = async () => {
    if (dishId) await deleteDish(db, dishId);
    return endForm(router.back);
  };

  const simulate = async () => {
    if (!hasAllWeights()) return false;
    if (ingredients.length === 0 || total.kcal <= 0) {
      onMissingIngredients();
      return false;
    }
    const item = buildBasketArgsFromMacros({
      food_name: typedName || generateEntryName(),
      quantity: sumRowTotalWeights(ingredients),
      totals: total,
      tag_id: tagId,
      // A linked item has the amounts of the stored dish, not those of the form.
      dish_id: form.isDirty ? null : dishId,
    });
    await addToBasket(db, item);
    return endForm(router.back);
  };

  const simulateIngredient = async (row: IngredientRow) => {
    const item = buildIngredientBasketArgs(row, tagId);
    if (item.quantity > 0 && item.kcal > 0) await addToBasket(db, item);
    return false as const;
  };

  return {
    isSaving,
    libraryDiff,
    save: () => run(() => store(typedName || generateEntryName(), dishId)),
    saveAsNew: () => {
      const name = typedName ? t("addDish.copyName", { name: typedName }) : generateEntryName();
      return run(() => store(name, undefined));
    },
    logEntry: () => run(log),
    handleConfirmDelete: async () => {
      if (await confirmDishDeletion()) await run(remove);
    },
    addToSimulation: () => run(simulate),
    addIngredientToSimulation: (row: IngredientRow) => run(() => simulateIngredient(row)),
  };
}

export type DishFormActions = ReturnType<typeof useDishFormActions>;
