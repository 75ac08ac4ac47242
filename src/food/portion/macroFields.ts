import type { MacroMode } from "@/records/rows.types";
import type { Totals } from "@/records/totals";
import { readNumber, roundTo } from "@/values/numbers";

/** The amounts of a food as they were typed: those of 100 g, or of one portion. */
export interface MacroFields {
  kcalPer100: string;
  proteinPer100: string;
  fatPer100: string;
  carbsPer100: string;
  fiberPer100: string;
}

/** What a portion of a known weight contains, to work out portions of other weights. */
export interface MacroScaleBase extends Record<keyof Totals, number | null> {
  weight: number;
}

/** The fields in the other mode; null when they stay as they are. The weight is that of one piece. */
export function convertMacroFields(
  fields: MacroFields,
  weight: string,
  currentMode: MacroMode,
  newMode: MacroMode,
): MacroFields | null {
  const grams = readWeight(weight);
  if (newMode === currentMode || grams === null) return null;
  const factor = newMode === "portion" ? grams / 100 : 100 / grams;
  return mapFields((field) => {
    const amount = readNumber(fields[field]);
    return amount === null ? fields[field] : fieldText(amount * factor);
  });
}

/** Null without a weight. */
export function macroScaleBase(
  fields: MacroFields,
  weight: string,
  mode: MacroMode,
): MacroScaleBase | null {
  const grams = readWeight(weight);
  if (grams === null) return null;
  const factor = mode === "portion" ? 1 : grams / 100;
  const inPortion = (text: string) => {
    const amount = readNumber(text);
    return amount === null ? null : amount * factor;
  };
  return {
    weight: grams,
    kcal: inPortion(fields.kcalPer100),
    protein: inPortion(fields.proteinPer100),
    fat: inPortion(fields.fatPer100),
    carbs: inPortion(fields.carbsPer100),
    fiber: inPortion(fields.fiberPer100),
  };
}

/** The fields of a portion of another weight; null without one. */
export function scaleMacroBase(base: MacroScaleBase, newWeight: string): MacroFields | null {
  const grams = readWeight(newWeight);
  if (grams === null) return null;
  return mapFields((field) => {
    const amount = base[AMOUNT_OF_FIELD[field]];
    return amount === null ? "" : fieldText(amount * (grams / base.weight));
  });
}

/** Null unless it is more than nothing. */
export function readWeight(weight: string): number | null {
  const grams = readNumber(weight);
  return grams !== null && grams > 0 ? grams : null;
}

const AMOUNT_OF_FIELD = {
  kcalPer100: "kcal",
  proteinPer100: "protein",
  fatPer100: "fat",
  carbsPer100: "carbs",
  fiberPer100: "fiber",
} as const satisfies Record<keyof MacroFields, keyof Totals>;

export function toMacroFields(totals: Totals): MacroFields {
  return mapFields((field) => fieldText(totals[AMOUNT_OF_FIELD[field]]));
}

function mapFields(getText: (field: keyof MacroFields) => string): MacroFields {
  const fields = Object.keys(AMOUNT_OF_FIELD) as (keyof MacroFields)[];
  return Object.fromEntries(
    fields.map((field) => [field, getText(field)]),
  ) as unknown as MacroFields;
}

/** For a field: sums and the library also give numbers such as 33.333333333333336. */
export function fieldText(amount: number): string {
  return String(roundTo(amount, 2));
}
