import { router } from "expo-router";
import { useMemo, useRef } from "react";
import { useTranslation } from "react-i18next";
import { buildDishShareUrl, buildEntryShareUrl } from "@/cloud/share/buildShareUrl";
import { useDatabase } from "@/db/live/DatabaseProvider";
import type { DishSummary } from "@/db/tables/dishes";
import { useSimulationBasketStore } from "@/diet/basket/useSimulationBasketStore";
import { useToday } from "@/diet/day/useToday";
import { useDayImpactBase } from "@/diet/targets/useDayImpactBase";
import { goToDashboardForLoggedDate } from "@/food/editors/goToDashboardForLoggedDate";
import { goToDishesList } from "@/food/editors/goToDishesList";
import {
  type LibraryOfferItem,
  type LibraryOfferSheet,
  useLibraryDiffOffer,
} from "@/food/editors/library/useLibraryDiffOffer";
import { loggingDate } from "@/food/editors/loggingDate";
import { logFailure } from "@/platform/logFailure";
import type { AiEstimate, DishEstimate } from "@/records/estimate.types";
import { foodNameKey } from "@/records/foodNameKey";
import { ingredientPieces } from "@/records/ingredientPieces";
import { per100Of, toTotalsColumns } from "@/records/totals";
import { useRunGuard } from "@/ui/forms/useRunGuard";
import type { Leave } from "@/ui/forms/useSaveGuard";
import { buildAddToExistingDishUrl, buildDishUrl } from "./buildDishUrl";
import { buildFoodEntryUrl, buildSharedEntryUrl } from "./buildFoodEntryUrl";
import { dishEstimateToIngredients, foodEstimateToDishEstimate } from "./convertEstimate";
import {
  addEstimateToLibrary,
  persistAiEstimate,
  type SaveOptions,
  saveEstimateAsDish,
} from "./saveEstimate";

/** An AI provider in the app, a pasted code, or a link that somebody shared. */
export type EstimateSource = "ai" | "code" | "link";

interface EstimateActionsOptions {
  estimate: AiEstimate | null;
  source: EstimateSource;
  /** As the screen was opened with. Today takes the place of a day that has no new entries. */
  logDate?: string;
  tagId: string | null;
  showAlert: (message: string) => void;
  /** Library foods that the estimate was made from. They stay as they are. */
  skipExistingNames?: readonly string[];
}

export interface EstimateActions {
  saving: boolean;
  /** For the screen's `LibraryDiffSheet`. */
  libraryOffer: LibraryOfferSheet;
  /** What the day holds without the estimate. */
  beforeKcal: number;
  targetKcal: number | null;
  /** For the screen's `ShareLinkButton`; null without an estimate. */
  shareUrl: (() => Promise<string>) | null;
  logEntry: () => Promise<void>;
  /** Only for a dish. */
  saveDish: () => Promise<void>;
  /** Goes on in the food editor; only for a food. */
  confirm: () => Promise<void>;
  createDish: () => Promise<void>;
  /** Adds the estimate to a dish of the user's. */
  selectDish: (dish: Pick<DishSummary, "id">) => Promise<void>;
  addToBasket: () => Promise<void>;
  addToLibrary: () => Promise<void>;
}

/** Everything that can be done with a reviewed estimate, one thing at a time. */
export function useEstimateActions({
  estimate,
  source,
  logDate,
  tagId,
  showAlert,
  skipExistingNames = [],
}: EstimateActionsOptions): EstimateActions {
  const db = useDatabase();
  const { t } = useTranslation();
  const date = loggingDate(logDate, useToday());
  const { beforeKcal, targetKcal } = useDayImpactBase(date);
  const { ask, sheet: libraryOffer } = useLibraryDiffOffer();
  const { run, isSaving } = useRunGuard();
  const addedDish = useRef<Pick<EstimateActionsOptions, "estimate" | "tagId">>(null);

  // The same one until the estimate changes, for the screen's header.
  const shareUrl = useMemo(() => estimate && (() => buildShareUrl(estimate)), [estimate]);

  const runWithEstimate = (work: (reviewed: AiEstimate) => Promise<Leave> | Leave) =>
    run(async () => {
      if (!estimate) return false;
      try {
        return await work(estimate);
      } catch (error) {
        logFailure("Saving an estimate")(error);
        showAlert(t("pasteEstimate.error.saveFailed"));
        return false;
      }
    });

  /** For what writes to the library, after the user was asked about foods with other values. */
  const saveWithLibrary = (save: (reviewed: AiEstimate, options: SaveOptions) => Promise<Leave>) =>
    runWithEstimate(async (reviewed) => {
      const library = await ask(
        offerItems(reviewed, source),
        new Set(skipExistingNames.map(foodNameKey)),
      );
      return library ? save(reviewed, { tagId, library }) : false;
    });

  return {
    saving: isSaving,
    libraryOffer,
    beforeKcal,
    targetKcal,
    shareUrl,
    logEntry: () =>
      saveWithLibrary(async (reviewed, options) => {
        const preservePieces = source === "link";
        await persistAiEstimate(db, reviewed, { ...options, date, preservePieces });
        return () => goToDashboardForLoggedDate(date);
      }),
    saveDish: () =>
      saveWithLibrary(async (reviewed, options) => {
        if (reviewed.type === "food") return false;
        await saveEstimateAsDish(db, reviewed, options);
        return goToDishesList;
      }),
    addToLibrary: async () => {
      // Nothing tells that it worked, so people may press again: a dish would be there twice.
      if (addedDish.current?.estimate === estimate && addedDish.current?.tagId === tagId) return;
      await saveWithLibrary(async (reviewed, options) => {
        await addEstimateToLibrary(db, reviewed, options);
        if (reviewed.type === "dish") addedDish.current = { estimate: reviewed, tagId };
        return false;
      });
    },
    addToBasket: () =>
      runWithEstimate(async (reviewed): Promise<Leave> => {
        const { addEstimateItems, openSheet } = useSimulationBasketStore.getState();
        await addEstimateItems(db, reviewed, tagId);
        openSheet();
        return false;
      }),
    confirm: () =>
      runWithEstimate((reviewed) => {
        if (reviewed.type === "dish") return false;
        const buildUrl = source === "link" ? buildSharedEntryUrl : buildFoodEntryUrl;
        return () => router.replace(buildUrl(reviewed, { date, tag: tagId }));
      }),
    createDish: () =>
      runWithEstimate((reviewed) => {
        const dish = toDish(reviewed, reviewed.name + t("pasteEstimate.dishNameSuffix"));
        return () => router.replace(buildDishUrl(dish, { tag: tagId }));
      }),
    selectDish: ({ id }) =>
      runWithEstimate(
        (reviewed) => () => router.replace(buildAddToExistingDishUrl(id, toDish(reviewed))),
      ),
  };
}

/** The name is for a food alone. */
function toDish(estimate: AiEstimate, name?: string): DishEstimate {
  return estimate.type === "dish" ? estimate : foodEstimateToDishEstimate(estimate, name);
}

function offerItems(estimate: AiEstimate, source: EstimateSource): LibraryOfferItem[] {
  const foods = estimate.type === "food" ? [estimate] : estimate.ingredients;
  // 0 g, which a shared food may have, say nothing about 100 g of it.
  const weighed = foods.filter(({ grams }) => grams > 0);
  return weighed.map((food) => ({
    name: food.name,
    barcode: food.barcode,
    per100: per100Of(food.grams, food),
    // A shared food was logged. The ingredients of a shared dish have the values of 100 g.
    pieceWeight:
      source === "link" && estimate.type === "food" ? food.grams / ingredientPieces(food) : null,
  }));
}

function buildShareUrl(estimate: AiEstimate): Promise<string> {
  const { name } = estimate;
  if (estimate.type === "dish") {
    return buildDishShareUrl({ name, ingredients: dishEstimateToIngredients(estimate) });
  }
  const { grams, barcode } = estimate;
  const pieces = ingredientPieces(estimate);
  return buildEntryShareUrl({
    food_name: name,
    ...toTotalsColumns(estimate),
    quantity: grams,
    ...(pieces > 1 && { pieces }),
    ...(barcode && { barcode }),
  });
}
