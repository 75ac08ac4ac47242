import type { FoodFields } from "@/food/portion/entryTotals";
import {
  convertMacroFields,
  type MacroFields,
  type MacroScaleBase,
  macroScaleBase,
  readWeight,
  scaleMacroBase,
} from "@/food/portion/macroFields";
import type { MacroMode } from "@/records/rows.types";
import { caloriesFromMacrosStr } from "@/values/energy";

/** A food in a form. */
export interface EditedFood extends FoodFields {
  /**
   * Whether what is typed for a portion comes from a label, and stays when the weight is corrected. Of
   * a portion that was eaten or estimated, more contains more.
   */
  hasLabel: boolean;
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
  hasLabel: true,
  scaleBase: null,
};

export type MacroField = Exclude<keyof MacroFields, "kcalPer100">;

/** The amounts of a portion follow its weight, unless they were typed from a label. */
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
  const scaleBase = food.hasLabel ? null : macroScaleBase(fields, food.weight, food.macroMode);
  return { ...fields, scaleBase };
}

/** Without a weight the numbers stay as they are. */
export function withMacroMode<Food extends EditedFood>(food: Food, macroMode: MacroMode): Food {
  if (macroMode === food.macroMode) return food;
  const { weight, scaleBase } = food;
  // The fields are rounded: going out from them, 0.3 g in 100 g could come back as 0.4.
  const exact =
    scaleBase && readWeight(weight) !== null
      ? scaleMacroBase(scaleBase, macroMode === "portion" ? weight : "100")
      : null;
  return {
    ...food,
    ...(exact ?? convertMacroFields(food, weight, food.macroMode, macroMode)),
    macroMode,
    // Worked out from 100 g, even the portion of a new food follows its weight.
    scaleBase: exact ? scaleBase : macroScaleBase(food, weight, food.macroMode),
  };
}
