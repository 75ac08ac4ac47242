import { useEffect, useState } from "react";
import { useDatabase } from "@/db/live/DatabaseProvider";
import { upsertDraft } from "@/db/tables/drafts";
import type { FoodSuggestion } from "@/db/tables/foodSuggestions";
import { type DishDraftPayload, parseDishDraftPayload } from "@/food/drafts/draftPayloads";
import type { DraftPreview } from "@/food/drafts/draftPreview";
import { useDraftOffer } from "@/food/drafts/useDraftOffer";
import {
  customIngredient,
  estimatedIngredients,
  scannedIngredient,
  suggestedIngredient,
} from "@/food/ingredients/newIngredients";
import type { IngredientEdit } from "@/food/ingredients/useIngredientEditDraft";
import type { ScanResult } from "@/food/scanner/scanResults";
import { useScanResults } from "@/food/scanner/useScanResults";
import { logFailure } from "@/platform/logFailure";
import type { AiEstimate } from "@/records/estimate.types";
import { type IngredientRow, sumTotals } from "@/records/ingredientRows";
import type { FormDraftRow } from "@/records/rows.types";
import { useStableCallback } from "@/ui/useStableCallback";
import { type DishStart, EMPTY_DISH } from "./dishStart";
import { joinDraft } from "./joinDraft";

/** The dish that is being composed, and every way in which an ingredient arrives in it. */
export function useDishForm(start: DishStart, dishId?: string) {
  const { original, savedDish } = start;
  const [dish, setDish] = useState(start.values);
  const [editingTempId, setEditingTempId] = useState<string | null>(null);
  const [scanNoticeVisible, setScanNoticeVisible] = useState(false);
  /** A scanned code without a product, for the ingredient that comes next. */
  const [pendingBarcode, setPendingBarcode] = useState<string | null>(null);
  /** Whether the label of that product is to be photographed. */
  const [labelRequest, setLabelRequest] = useState(false);

  const change = (changes: Partial<DishDraftPayload>) =>
    setDish((current) => ({ ...current, ...changes }));
  const changeRows = (change: (rows: IngredientRow[]) => IngredientRow[]) =>
    setDish((current) => ({ ...current, ingredients: change(current.ingredients) }));
  const add = (...rows: IngredientRow[]) => {
    changeRows((current) => [...current, ...rows]);
    setPendingBarcode(null);
  };

  useScanResults((result: ScanResult) => {
    if (result.type === "found") {
      add(scannedIngredient(result.mapped));
      setScanNoticeVisible(true);
      return;
    }
    setPendingBarcode(result.barcode);
    if (result.type === "label") setLabelRequest(true);
  });

  const isDirty = JSON.stringify(dish) !== JSON.stringify(savedDish ?? original ?? EMPTY_DISH);
  const { pendingPayload, setDraft, ...drafts } = useDraftOffer({
    kind: "dish",
    targetId: dishId ?? null,
    lookupTargetId: dishId,
    getPayload: () => dish,
    isDirty,
    enabled: true,
    parse: ({ payload }: FormDraftRow) => {
      const draft = parseDishDraftPayload(payload);
      return draft && joinDraft(draft, start);
    },
    apply: setDish,
  });
  useWorkingDraft(start.draft, setDraft);
  useStoredOffer(drafts.pendingDraft, pendingPayload);
  const draftPreview: DraftPreview | null = drafts.hasDraft
    ? { kind: "dish", saved: savedDish, draft: pendingPayload ?? dish }
    : null;

  return {
    ...drafts,
    draftPreview,
    name: dish.name,
    setName: (name: string) => change({ name }),
    tagId: dish.tagId,
    setTagId: (tagId: string | null) => change({ tagId }),
    ingredients: dish.ingredients,
    total: sumTotals(dish.ingredients),
    original,
    savedDish,
    isDirty,
    restore: () => original && setDish(original),

    addIngredient: (food: FoodSuggestion) => add(suggestedIngredient(food, pendingBarcode)),
    addCustomIngredient: (name: string) => add(customIngredient(name, pendingBarcode)),
    addIngredientsFromEstimate: (estimate: AiEstimate) =>
      add(...estimatedIngredients(estimate, labelRequest ? pendingBarcode : null)),
    removeIngredient: (tempId: string) =>
      changeRows((rows) => rows.filter((row) => row.tempId !== tempId)),
    editingTempId,
    setEditingTempId,
    applyRowEdit: (tempId: string, edit: IngredientEdit) => {
      changeRows((rows) => rows.map((row) => (row.tempId === tempId ? { ...row, ...edit } : row)));
      setEditingTempId(null);
    },

    scanNoticeVisible,
    setScanNoticeVisible,
    pendingBarcode,
    dropPendingBarcode: () => setPendingBarcode(null),
    labelRequest,
    endLabelRequest: () => setLabelRequest(false),
  };
}

export type DishForm = ReturnType<typeof useDishForm>;

/** The form goes on writing the draft that it was opened with. */
function useWorkingDraft(draft: FormDraftRow | null, setDraft: (draft: FormDraftRow) => void) {
  const adopt = useStableCallback(setDraft);
  useEffect(() => {
    if (draft) adopt(draft);
  }, [draft, adopt]);
}

/** An offered draft that got further foods keeps them, even if the user leaves without an answer. */
function useStoredOffer(draft: FormDraftRow | null, joined: DishDraftPayload | null) {
  const db = useDatabase();
  const payload = joined && JSON.stringify(joined);
  useEffect(() => {
    if (!draft || !payload || payload === draft.payload) return;
    const { id, kind, target_id: targetId } = draft;
    upsertDraft(db, { id, kind, targetId, payload }).catch(logFailure("upsertDraft"));
  }, [db, draft, payload]);
}
