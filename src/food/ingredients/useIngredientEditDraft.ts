import { useState } from "react";
import { type EditedFood, foodSetters, NO_AMOUNTS } from "@/food/editors/foodEdits";
import { computeCalculated, type EntryTotals, parsePieceCount } from "@/food/portion/entryTotals";
import { type MacroFields, macroScaleBase } from "@/food/portion/macroFields";
import { type IngredientRow, rowKcalPer100 } from "@/records/ingredientRows";
import { EMPTY_TOTALS } from "@/records/totals";

/** What the editor of an ingredient can change of its row. */
export type IngredientEdit = Omit<IngredientRow, "tempId" | "barcode">;

interface EditedIngredient extends EditedFood {
  name: string;
}

/** The working copy of the ingredient that is open. It stays as it is while the editor slides away. */
export function useIngredientEditDraft(row: IngredientRow | null) {
  const [food, setFood] = useState<EditedIngredient>({ ...NO_AMOUNTS, name: "" });
  const openId = row?.tempId ?? null;
  const [loadedId, setLoadedId] = useState<string | null>(null);
  if (openId !== loadedId) {
    setLoadedId(openId);
    if (row) setFood(toEditedIngredient(row));
  }

  const draft = toIngredientEdit(food);
  const calculated = calculate(food);
  return {
    ...food,
    ...foodSetters(setFood),
    setName: (name: string) => setFood((current) => ({ ...current, name })),
    calculated,
    pieceCount: calculated.pieces,
    per100gKcal: rowKcalPer100(draft),
    draft,
  };
}

export type IngredientDraft = ReturnType<typeof useIngredientEditDraft>;

function calculate(food: EditedFood): EntryTotals {
  const nothing = { ...EMPTY_TOTALS, totalWeight: 0, pieces: parsePieceCount(food.pieces) };
  return computeCalculated(food) ?? nothing;
}

function toEditedIngredient(row: IngredientRow): EditedIngredient {
  const { weight, macroMode } = row;
  const amounts: MacroFields = {
    kcalPer100: row.kcal_per_100,
    proteinPer100: row.protein_per_100,
    fatPer100: row.fat_per_100,
    carbsPer100: row.carbs_per_100,
    fiberPer100: row.fiber_per_100,
  };
  return {
    name: row.food_name,
    weight,
    ...amounts,
    macroMode,
    pieces: row.pieces.trim() || "1",
    hasLabel: macroMode === "per100",
    scaleBase: macroScaleBase(amounts, weight, macroMode),
    source: null,
  };
}

function toIngredientEdit(food: EditedIngredient): IngredientEdit {
  return {
    food_name: food.name,
    weight: food.weight,
    kcal_per_100: food.kcalPer100,
    protein_per_100: food.proteinPer100,
    fat_per_100: food.fatPer100,
    carbs_per_100: food.carbsPer100,
    fiber_per_100: food.fiberPer100,
    macroMode: food.macroMode,
    pieces: food.pieces,
  };
}
