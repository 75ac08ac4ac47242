import type { Dispatch, SetStateAction } from "react";
import type { FoodSource } from "@/food/drafts/draftPayloads";
import type { EntryTotals, FoodFields } from "@/food/portion/entryTotals";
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

/**
 * A food in a form. Amounts of 100 g stay when the weight changes. But a portion
 * - that was eaten or estimated follows its weight: it has a `scaleBase` and no label;
 * - that is typed from a label stays as it is: it has a label and no `scaleBase`;
 * - that a switch of the mode has worked out from the 100 g of a label follows its weight until one of
 *   its amounts is typed: it has both.
 */
export interface EditedFood extends FoodFields {
  /** Whether what is typed for a portion comes from a label, like that of a new food. */
  hasLabel: boolean;
  /** What portions of other weights are worked out from. Amounts without a weight have none, and stay. */
  scaleBase: MacroScaleBase | null;
  /** Where the values of 100 g come from, until one of them changes. */
  source: FoodSource | null;
}

/** What the steps of an editor show of its food, and how they change it. */
export interface FoodForm extends FoodFields, ReturnType<typeof foodSetters> {
  pieceCount: number;
  /** What all pieces contain; null where nothing of it shows. */
  calculated: EntryTotals | null;
  /** Null while it isn't known. */
  per100gKcal: number | null;
}

export function foodSetters<Food extends EditedFood>(setFood: Dispatch<SetStateAction<Food>>) {
  const setMacro = (field: MacroField) => (text: string) =>
    setFood((food) => withMacro(food, field, text));
  return {
    setWeight: (weight: string) => setFood((food) => withWeight(food, weight)),
    setPieces: (pieces: string) => setFood((food) => ({ ...food, pieces })),
    setProtein: setMacro("proteinPer100"),
    setFat: setMacro("fatPer100"),
    setCarbs: setMacro("carbsPer100"),
    setFiber: setMacro("fiberPer100"),
    switchMacroMode: (mode: MacroMode) => setFood((food) => withMacroMode(food, mode)),
  };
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
  source: null,
};

type MacroField = Exclude<keyof MacroFields, "kcalPer100">;

/** The amounts of a portion follow its weight, unless they were typed from a label. */
export function withWeight<Food extends EditedFood>(food: Food, weight: string): Food {
  const { scaleBase, macroMode } = food;
  if (macroMode === "per100") return { ...food, weight };
  // A portion that keeps its amounts has others in 100 g.
  if (!scaleBase) return { ...food, weight, source: null };
  return { ...food, weight, ...scaleMacroBase(scaleBase, weight) };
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
  return withScaleBase({ ...typed, kcalPer100, source: null });
}

/** Other weights are worked out from the amounts as they are now, unless those come from a label. */
export function withScaleBase<Food extends EditedFood>(food: Food): Food {
  const { hasLabel, weight, macroMode } = food;
  return { ...food, scaleBase: hasLabel ? null : macroScaleBase(food, weight, macroMode) };
}

export function withMacroMode<Food extends EditedFood>(food: Food, macroMode: MacroMode): Food {
  if (macroMode === food.macroMode) return food;
  const { weight, scaleBase } = food;
  // Without a weight the numbers stay as they are, and in the other mode they are those of another food.
  if (readWeight(weight) === null) return { ...food, macroMode, scaleBase: null, source: null };
  // The fields are rounded: going out from them, 0.3 g in 100 g could come back as 0.4.
  const exact = scaleBase && scaleMacroBase(scaleBase, macroMode === "portion" ? weight : "100");
  return {
    ...food,
    ...(exact ?? convertMacroFields(food, weight, food.macroMode, macroMode)),
    macroMode,
    // Worked out from 100 g, even the portion of a new food follows its weight.
    scaleBase: scaleBase ?? macroScaleBase(food, weight, food.macroMode),
  };
}
