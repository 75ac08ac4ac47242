import type { FoodFields } from "@/food/portion/entryTotals";
import {
  convertMacroFields,
  type MacroFields,
  type MacroScaleBase,
  macroScaleBase,
  scaleMacroBase,
} from "@/food/portion/macroFields";
import type { MacroMode } from "@/records/rows.types";
import { caloriesFromMacrosStr } from "@/values/energy";

/** A food in a form. */
export interface EditedFood extends FoodFields {
  /**
   * It was eaten or estimated: what is typed for a portion is what this weight of it contains. Of any
   * other food it is what a label says, and stays when the weight of the portion is corrected.
   */
  isKnown: boolean;
  /** What a portion contains that follows its weight; null for one typed from a label. */
  scaleBase: MacroScaleBase | null;
}

export const NO_AMOUNTS: EditedFood = {
  weight: "",
  kcalPer100: "",
  proteinPer100: "",
  fatPer100: "",
  carbsPer100: "",
  fiberPer100: "",
  macroMode: "per100",
  pieces: "1",
  isKnown: false,
  scaleBase: null,
};

export type MacroField = Exclude<keyof MacroFields, "kcalPer100">;

/** More of a food contains more, but for a portion typed from a label. */
export function withWeight<Food extends EditedFood>(food: Food, weight: string): Food {
  const { scaleBase, macroMode } = food;
  const scaled = scaleBase && macroMode === "portion" ? scaleMacroBase(scaleBase, weight) : null;
  return { ...food, weight, ...scaled };
}

/** The energy follows from the macros as soon as one of them is typed. */
export function withMacro<Food extends EditedFood>(
  food: Food,
  field: MacroField,
  text: string,
): Food {
  const typed = { ...food, [field]: text };
  const { proteinPer100, fatPer100, carbsPer100, fiberPer100 } = typed;
  const kcalPer100 = caloriesFromMacrosStr(proteinPer100, fatPer100, carbsPer100, fiberPer100);
  const fields = { ...typed, kcalPer100 };
  // A later change of the weight goes out from what was typed.
  const scaleBase = food.isKnown ? macroScaleBase(fields, food.weight, food.macroMode) : null;
  return { ...fields, scaleBase };
}

/** Without a weight the numbers stay as they are. */
export function withMacroMode<Food extends EditedFood>(food: Food, macroMode: MacroMode): Food {
  if (macroMode === food.macroMode) return food;
  const converted = convertMacroFields(food, food.weight, food.macroMode, macroMode);
  // Worked out from 100 g, even the portion of a new food follows its weight.
  const scaleBase = macroScaleBase(food, food.weight, food.macroMode);
  return { ...food, ...converted, macroMode, scaleBase };
}
