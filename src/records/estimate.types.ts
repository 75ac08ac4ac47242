import type { Totals } from "./totals";

/** The amounts of a whole portion: energy in kcal, everything else in grams. */
export interface EstimateAmounts extends Totals {
  grams: number;
}

/** What is doubtful about an estimate. */
export type EstimateWarning = "atwater" | "dishTotals";

export interface FoodEstimate extends EstimateAmounts {
  type: "food";
  name: string;
  /** The number of equal pieces that make up the weight, a whole number from 1. */
  pieces: number;
  /** Only in estimates made from shared links. */
  barcode?: string;
  warnings: EstimateWarning[];
}

export interface EstimateIngredient extends EstimateAmounts {
  name: string;
  /** Only in dishes from shared links, as is the barcode. */
  pieces?: number;
  barcode?: string;
}

export interface DishEstimate {
  type: "dish";
  name: string;
  /** Never empty. */
  ingredients: EstimateIngredient[];
  /** The sums of the ingredients. */
  totals: EstimateAmounts;
  warnings: EstimateWarning[];
}

export type AiEstimate = FoodEstimate | DishEstimate;
