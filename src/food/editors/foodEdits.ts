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

/** A food in a form. The base is that of a portion which came with its amounts. */
export interface EditedFood extends FoodFields {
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
  scaleBase: null,
};

export type MacroField = Exclude<keyof MacroFields, "kcalPer100">;

/** Another weight of a known portion contains more or less. */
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
  const scaleBase = food.scaleBase && macroScaleBase(fields, food.weight, food.macroMode);
  return { ...fields, scaleBase };
}

/** Without a weight the numbers stay as they are. */
export function withMacroMode<Food extends EditedFood>(food: Food, macroMode: MacroMode): Food {
  const converted = convertMacroFields(food, food.weight, food.macroMode, macroMode);
  return { ...food, ...converted, macroMode };
}
