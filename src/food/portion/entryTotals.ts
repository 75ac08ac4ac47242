import type { ParseKeys } from "i18next";
import { pieceCountOf, rowMacros } from "@/records/ingredientRows";
import type { MacroMode } from "@/records/rows.types";
import { type MacroGrams, type Per100Values, per100Of, type Totals } from "@/records/totals";
import { readNumber, roundWhole } from "@/values/numbers";
import { type MacroFields, readWeight } from "./macroFields";

/** One food in a form; every number as it was typed. */
export interface FoodFields extends MacroFields {
  /** Grams of one piece. */
  weight: string;
  macroMode: MacroMode;
  pieces: string;
}

/** What all pieces contain; not rounded. */
export interface EntryTotals extends Totals {
  totalWeight: number;
  /** A whole number from 1. */
  pieces: number;
}

export function parsePieceCount(pieces: string): number {
  return pieceCountOf({ pieces });
}

/** Null without a weight. */
export function computeCalculated(food: FoodFields): EntryTotals | null {
  const weight = readWeight(food.weight);
  if (weight === null) return null;
  const pieces = parsePieceCount(food.pieces);
  const totals = rowMacros({
    kcal_per_100: food.kcalPer100,
    protein_per_100: food.proteinPer100,
    fat_per_100: food.fatPer100,
    carbs_per_100: food.carbsPer100,
    fiber_per_100: food.fiberPer100,
    weight: food.weight,
    macroMode: food.macroMode,
    pieces: food.pieces,
  });
  return { ...totals, totalWeight: weight * pieces, pieces };
}

/** Only for amounts that were typed per portion: the others are per 100 g already. */
export function computePer100Equivalent(
  mode: MacroMode,
  totals: EntryTotals | null,
): Per100Values | null {
  return mode === "portion" && totals && totals.totalWeight > 0 ? per100FromTotals(totals) : null;
}

/** For totals with a weight. */
export function per100FromTotals(totals: EntryTotals): Per100Values {
  return per100Of(totals.totalWeight, totals);
}

/** Null while it isn't known. */
export function computePer100gKcal(
  mode: MacroMode,
  kcalPer100: string,
  per100Equivalent: Per100Values | null,
): number | null {
  return mode === "portion" ? (per100Equivalent?.kcal ?? null) : readNumber(kcalPer100);
}

export interface MacroWeightCheck {
  /** Grams of fat, carbs, protein and fibre together. */
  macroWeightSum: number;
  /** Grams that they may have. */
  macroWeightBudget: number;
  hasMacroWeightError: boolean;
}

// Values on labels are rounded.
const MACRO_WEIGHT_TOLERANCE = 0.05;

/** A food cannot contain more than it weighs. For single foods: a dish is checked strictly. */
export function checkMacroWeight(totals: Omit<EntryTotals, "pieces"> | null): MacroWeightCheck {
  const macroWeightSum = totals ? sumMacroGrams(totals) : 0;
  const totalWeight = totals?.totalWeight ?? 0;
  return {
    macroWeightSum,
    macroWeightBudget: Math.max(0, totalWeight),
    hasMacroWeightError: macroWeightSum > totalWeight + MACRO_WEIGHT_TOLERANCE,
  };
}

export function sumMacroGrams({ fat, carbs, protein, fiber }: MacroGrams): number {
  return fat + carbs + protein + fiber;
}

export type EntryInputsResult =
  { ok: true; weight: number; kcal: number; pieces: number } | { ok: false; errorKey: ParseKeys };

/** Whether a food can be saved. Macros that cannot be read count as none. */
export function validateEntryInputs(
  food: Pick<FoodFields, "weight" | "kcalPer100" | "pieces">,
): EntryInputsResult {
  const weight = readWeight(food.weight);
  if (weight === null) return { ok: false, errorKey: "addEntry.enterValidWeight" };
  const kcal = readNumber(food.kcalPer100);
  if (kcal === null || kcal < 0) return { ok: false, errorKey: "addEntry.enterValidCalories" };
  const pieces = roundWhole(readNumber(food.pieces) ?? 0);
  if (pieces < 1) return { ok: false, errorKey: "addEntry.enterValidPieces" };
  return { ok: true, weight, kcal, pieces };
}
