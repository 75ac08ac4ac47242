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

/** A food in a form. */
export interface EditedFood extends FoodFields {
  /**
   * Whether what is typed for a portion comes from a label, and stays when the weight is corrected. Of
   * a portion that was eaten or estimated, more contains more.
   */
  hasLabel: boolean;
  /** What a portion contains that follows its weight; null for one typed from a label. */
  scaleBase: MacroScaleBase | null;
  /** Where the amounts come from, until one of them changes. */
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
  const fields = { ...typed, kcalPer100 };
  // A later change of the weight goes out from what was typed.
  const scaleBase = food.hasLabel ? null : macroScaleBase(fields, food.weight, food.macroMode);
  return { ...fields, scaleBase, source: null };
}

/** Without a weight the numbers stay as they are. */
export function withMacroMode<Food extends EditedFood>(food: Food, macroMode: MacroMode): Food {
  if (macroMode === food.macroMode) return food;
  const { weight, scaleBase, source } = food;
  const hasWeight = readWeight(weight) !== null;
  // The fields are rounded: going out from them, 0.3 g in 100 g could come back as 0.4.
  const exact =
    scaleBase && hasWeight
      ? scaleMacroBase(scaleBase, macroMode === "portion" ? weight : "100")
      : null;
  return {
    ...food,
    ...(exact ?? convertMacroFields(food, weight, food.macroMode, macroMode)),
    macroMode,
    // Worked out from 100 g, even the portion of a new food follows its weight.
    scaleBase: exact ? scaleBase : macroScaleBase(food, weight, food.macroMode),
    // The same numbers in the other mode are those of another food.
    source: hasWeight ? source : null,
  };
}
