import { router } from "expo-router";
import type { ParseKeys } from "i18next";
import { useTranslation } from "react-i18next";
import { buildDishShareUrl } from "@/cloud/share/buildShareUrl";
import { useDatabase } from "@/db/live/DatabaseProvider";
import { useKeyedRead } from "@/db/live/useKeyedRead";
import { deleteDish, duplicateDish, getDishWithIngredients } from "@/db/tables/dishes";
import { getEntryById } from "@/db/tables/entries";
import { getFoodBarcodesByName } from "@/db/tables/foodLibrary";
import { buildBasketArgsFromMacros } from "@/diet/basket/basketArgs";
import { useSimulationBasketStore } from "@/diet/basket/useSimulationBasketStore";
import { confirmDishDeletion } from "@/food/dishes/confirmDishDeletion";
import { refreshBasket } from "@/food/dishes/refreshBasket";
import { toSharedDishIngredient } from "@/food/dishes/toSharedDishIngredient";
import { goToDashboardForLoggedDate } from "@/food/editors/goToDashboardForLoggedDate";
import { share } from "@/platform/share";
import { foodNameKey } from "@/records/foodNameKey";
import { useRunGuard } from "@/ui/forms/useRunGuard";
import { useHeld } from "@/ui/useHeld";
import { buildRoute } from "@/values/buildRoute";
import { computeLogDishTotals, parseLogWeight } from "./logDishTotals";
import type { LogDishRouteParams } from "./logDishUpdateRoute";
import { countPortions, saveDishPortion } from "./saveDishPortion";
import { useLogDishForm } from "./useLogDishForm";

interface LogDishOptions extends LogDishRouteParams {
  onInvalid: (messageKey: ParseKeys) => void;
}

/** The dish that is being logged, and everything that can be done with it, one thing at a time. */
export function useLogDish({ dishId, entryId, date, onInvalid }: LogDishOptions) {
  const db = useDatabase();
  const { t } = useTranslation();
  const { run, isSaving } = useRunGuard();
  const read = useKeyedRead(dishId || null, getDishWithIngredients);
  // A dish that was just deleted stays until its screen has closed.
  const storedDish = useHeld(read.value ?? null, isSaving);
  const entry = useKeyedRead(entryId || null, getEntryById).value;
  const form = useLogDishForm(storedDish, { date, keepsDraft: !entryId });
  const { dish } = form;

  const counted = (dish?.ingredients ?? []).filter(({ id }) => !form.excludedIds.has(id));
  const totals = computeLogDishTotals(counted, form.weights);

  const hasWeight = () => {
    if (totals.weight <= 0) onInvalid("logDish.enterValidWeights");
    return totals.weight > 0;
  };

  /** What was done is safe by now: whatever else fails, the screen closes. */
  const finish = async (leave: () => void) => {
    await form.clearDraftOnSave();
    await refreshBasket(db);
    return leave;
  };

  const save = async (editedEntryId?: string) => {
    if (!dish || !hasWeight()) return false;
    const weights = Object.fromEntries(
      counted
        .map(({ id }) => [id, parseLogWeight(form.weights[id])] as const)
        .filter(([, weight]) => weight > 0),
    );
    await saveDishPortion(db, { dish, totals, weights, date: form.date }, editedEntryId);
    return finish(() => goToDashboardForLoggedDate(form.date));
  };

  const simulate = async () => {
    if (!dish || !hasWeight()) return false;
    const item = buildBasketArgsFromMacros({
      food_name: dish.name,
      quantity: totals.weight,
      totals,
      tag_id: dish.default_tag_id,
    });
    await useSimulationBasketStore.getState().add(db, item);
    return finish(router.back);
  };

  const shareDish = async () => {
    if (!dish || !hasWeight()) return;
    const names = counted.map(({ food_name }) => food_name);
    const barcodes = await getFoodBarcodesByName(db, names).catch(() => new Map<string, string>());
    const ingredients = counted
      .map((ingredient) => {
        const barcode = barcodes.get(foodNameKey(ingredient.food_name));
        return toSharedDishIngredient(
          ingredient,
          parseLogWeight(form.weights[ingredient.id]),
          barcode,
        );
      })
      .filter(({ weight }) => weight > 0);
    await share.text(await buildDishShareUrl({ name: dish.name, ingredients }));
  };

  const duplicate = async () => {
    if (!dish) return false;
    const name = t("dishes.duplicateName", { name: dish.name });
    const copyId = await duplicateDish(db, dish.id, name);
    return copyId !== null && (() => editDish(copyId));
  };

  const remove = async () => {
    if (dish) await deleteDish(db, dish.id);
    return finish(router.back);
  };

  return {
    ...form,
    isGone: read.settled && !read.value,
    isFailed: read.failed,
    retry: read.reload,
    isSaving,
    totals,
    /** How often the entry that is being updated holds the totals. */
    portions: entry && entry.deleted_at === null ? countPortions(entry) : 1,
    log: () => run(() => save()),
    updateInLog: () => run(() => save(entryId)),
    addToSimulation: () => run(simulate),
    edit: () => {
      if (dish) editDish(dish.id);
    },
    duplicate: () => run(duplicate),
    share: shareDish,
    discardOwnDraft: () => form.discardDraftFlow(router.back),
    remove: async () => {
      if (await confirmDishDeletion()) await run(remove);
    },
  };
}

export type LogDish = ReturnType<typeof useLogDish>;

function editDish(id: string) {
  router.push(buildRoute("/add-dish", { id }));
}
