import { router } from "expo-router";
import type { ParseKeys } from "i18next";
import { useDatabase } from "@/db/live/DatabaseProvider";
import { findFoodOf } from "@/db/tables/findFoodOf";
import { buildBasketArgsFromMacros, entryBasketArgs } from "@/diet/basket/basketArgs";
import { useSimulationBasketStore } from "@/diet/basket/useSimulationBasketStore";
import { generateEntryName } from "@/food/editors/generateEntryName";
import { goToDashboardForLoggedDate } from "@/food/editors/goToDashboardForLoggedDate";
import { keepFoodInLibrary } from "@/food/editors/library/keepFoodInLibrary";
import { updateLibraryFood } from "@/food/editors/library/updateLibraryFood";
import { useLibraryDiffOffer } from "@/food/editors/library/useLibraryDiffOffer";
import { useOverwriteChoice } from "@/food/editors/library/useOverwriteChoice";
import { logFoodEntry, toEntryAmounts } from "@/food/editors/logFoodEntry";
import { loggingDate } from "@/food/editors/loggingDate";
import { useOffRefresh } from "@/food/editors/product/useOffRefresh";
import { useUpdateExisting } from "@/food/editors/product/useUpdateExisting";
import { buildAddToDishRoute } from "@/food/ingredients/buildAddToDishRoute";
import { validateEntryInputs } from "@/food/portion/entryTotals";
import type { Database } from "@/platform/database/database.types";
import { foodNameKey } from "@/records/foodNameKey";
import { per100Of, toPer100Columns } from "@/records/totals";
import { useRunGuard } from "@/ui/forms/useRunGuard";
import type { Leave } from "@/ui/forms/useSaveGuard";
import { isValidGtin, normalizeBarcode } from "@/values/barcodes";
import { todayISO } from "@/values/dates";
import { roundClean } from "@/values/numbers";
import type { AddEntryRouteParams } from "./entryValues";
import { updateLoggedFood } from "./updateLoggedFood";
import type { BarcodeError, EntryForm } from "./useEntryForm";
import { withExactAmounts } from "./withExactAmounts";

interface EntryFormActionsOptions extends Pick<AddEntryRouteParams, "id" | "simId" | "libraryId"> {
  form: EntryForm;
  /** Shows what keeps the food from being saved. */
  onInvalid: (errorKey: ParseKeys) => void;
  onAlert: (message: string) => void;
}

/** Everything that the food editor does with its food; one thing at a time. What saves it also leaves. */
export function useEntryFormActions({
  id,
  simId,
  libraryId,
  form,
  onInvalid,
  onAlert,
}: EntryFormActionsOptions) {
  const db = useDatabase();
  const { ask, sheet: libraryDiff } = useLibraryDiffOffer();
  const { run, isSaving } = useRunGuard();
  const overwriting = useOverwriteChoice(run);
  const offRefresh = useOffRefresh(form, onAlert);
  const updateExisting = useUpdateExisting(form, onAlert, run);

  /** For saves of a valid food. One without a name gets one here, once. */
  const runWithFood = (save: (food: ReadyFood) => Promise<Leave>) =>
    run(async () => {
      const inputs = validateEntryInputs(form);
      if (!inputs.ok) onInvalid(inputs.errorKey);
      const food = readFood(form);
      return inputs.ok && food ? save(food) : false;
    });

  const leaveAfterSave = async (leave: () => void): Promise<Leave> => {
    await form.clearDraftOnSave();
    return leave;
  };

  const saveOver = (food: ReadyFood, save: (overwriteId: string | null) => Promise<Leave>) =>
    form.overwriteId ? save(form.overwriteId) : overwriting.saveOrAsk(food.name, save);

  const log = async (
    food: ReadyFood,
    overwriteId: string | null | undefined,
    skipLibraryNames?: ReadonlySet<string>,
  ) => {
    const { tagId, dishId } = form;
    const date = loggingDate(form.entryDate, todayISO());
    const options = { date, tagId, dishId, overwriteId, skipLibraryNames };
    await form.saveAndRemoveDraft((tx) => logFoodEntry(tx, food, options));
    return leaveAfterSave(() => goToDashboardForLoggedDate(date));
  };

  const logNew = async (food: ReadyFood) => {
    if (form.libraryMode) return saveOver(food, (overwriteId) => log(food, overwriteId));
    if (form.overwriteId) return log(food, form.overwriteId);
    const { name, barcode, quantity } = food;
    const per100 = form.source?.per100 ?? per100Of(quantity, food);
    const answer = await ask([{ name, barcode, per100, pieceWeight: form.source?.pieceWeight }]);
    return answer ? log(food, answer.update.get(foodNameKey(name)), answer.keep) : false;
  };

  const updateEntry = async (entryId: string, food: ReadyFood) => {
    const date = await updateLoggedFood(db, entryId, food, form);
    return leaveAfterSave(() => goToDashboardForLoggedDate(date));
  };

  const updateBasketItem = async (itemId: string, food: ReadyFood) => {
    const { items, update, add } = useSimulationBasketStore.getState();
    const stored = items.find((item) => item.id === itemId);
    const args = toBasketArgs(food, form);
    if (!stored) await add(db, args);
    else if (form.changed.amounts) {
      const libraryFood = await findFoodOf(db, stored);
      const exact = libraryFood ? withExactAmounts(food, stored, libraryFood, form) : food;
      await update(db, itemId, toBasketArgs(exact, form));
    } else {
      // The form has the amounts rounded: the item keeps its own.
      const { food_name, tag_id, macro_mode } = args;
      await update(db, itemId, { ...entryBasketArgs(stored), food_name, tag_id, macro_mode });
    }
    return router.back;
  };

  const saveLibraryEdit = async () => {
    let error: BarcodeError | null = null;
    await runWithFood(async (food) => {
      error = libraryId ? await updateFood(db, libraryId, food, form) : null;
      if (!error) return leaveAfterSave(router.back);
      form.setBarcodeError(error);
      return false;
    });
    return error !== null;
  };

  return {
    isSaving,
    save: () =>
      runWithFood((food) => {
        if (simId) return updateBasketItem(simId, food);
        return id ? updateEntry(id, food) : logNew(food);
      }),
    addToSimulation: () =>
      runWithFood(async (food) => {
        await useSimulationBasketStore.getState().add(db, toBasketArgs(food, form));
        return leaveAfterSave(router.back);
      }),
    addToExistingDish: (dish: { id: string }) =>
      runWithFood((food) => leaveAfterSave(() => router.replace(dishRoute(dish.id, food)))),
    addToLibrary: () =>
      runWithFood((food) =>
        saveOver(food, async (overwriteId) => {
          await keepFoodInLibrary(db, food, null, overwriteId);
          return leaveAfterSave(router.back);
        }),
      ),
    /** Gives whether the barcode has an error now. */
    saveLibraryEdit,

    /** The library's foods of the same name, one of which the user may overwrite. */
    overwriteChoices: { open: overwriting.isOpen, rows: overwriting.rows },
    chooseOverwrite: overwriting.choose,
    closeOverwriteChoices: overwriting.close,
    libraryDiff,
    offRefresh,
    updateExisting,
  };
}

export type EntryFormActions = ReturnType<typeof useEntryFormActions>;

/** As it is saved. */
type ReadyFood = NonNullable<ReturnType<typeof readFood>>;

/** Null without a weight. */
function readFood({ food, calculated, macroMode, barcode, pendingBarcode }: EntryForm) {
  if (!calculated) return null;
  const { totalWeight, ...totals } = calculated;
  return {
    ...totals,
    name: food.trim() || generateEntryName(),
    quantity: roundClean(totalWeight),
    macroMode,
    barcode: barcode || pendingBarcode,
  };
}

/** Gives what is wrong with the barcode; then nothing is saved. */
async function updateFood(
  db: Database,
  foodId: string,
  food: ReadyFood,
  form: EntryForm,
): Promise<BarcodeError | null> {
  const typed = form.barcode?.trim() ?? "";
  const barcode = normalizeBarcode(typed);
  const hasNewBarcode = barcode !== normalizeBarcode(form.initialBarcode ?? "");
  const isValid = barcode === null ? typed === "" : !hasNewBarcode || isValidGtin(barcode);
  if (!isValid) return { key: "addEntry.barcodeInvalid" };
  const values = toPer100Columns(per100Of(food.quantity, food));
  const edited = { ...values, name: food.name, barcode, hasNewBarcode };
  const owner = await updateLibraryFood(db, foodId, edited);
  return owner && { key: "addEntry.barcodeTaken", params: { name: owner.name } };
}

function toBasketArgs(food: ReadyFood, { tagId }: EntryForm) {
  return buildBasketArgsFromMacros({
    food_name: food.name,
    quantity: food.quantity,
    totals: food,
    tag_id: tagId,
    pieces: food.pieces,
    macro_mode: food.macroMode,
  });
}

function dishRoute(dishId: string, food: ReadyFood): string {
  const { barcode } = food;
  return buildAddToDishRoute(dishId, toEntryAmounts(food), { barcode, fromPaste: true });
}
