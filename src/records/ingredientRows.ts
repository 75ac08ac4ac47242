import { readAmount, roundClean, roundTo } from "@/values/numbers";
import { ingredientPieces } from "./ingredientPieces";
import type { DishIngredientRow, MacroMode } from "./rows.types";
import { EMPTY_TOTALS, mapPer100Columns, type Per100Columns, type Totals } from "./totals";

type Amount = keyof Per100Columns;

/** One ingredient in an editor; numbers are kept as they were typed. */
export interface IngredientRow extends Record<Amount, string> {
  /** Tells the rows of one editor apart. */
  tempId: string;
  food_name: string;
  /** Grams of one piece. */
  weight: string;
  /** Whether the amounts are those of 100 g or of one piece. */
  macroMode: MacroMode;
  pieces: string;
  barcode?: string;
}

/** An ingredient as it is saved: the weight is that of all pieces, the amounts those of 100 g. */
export interface DishIngredientPayload extends Per100Columns {
  food_name: string;
  weight: number;
  macro_mode: MacroMode;
  /** Null for one. */
  pieces: number | null;
  barcode?: string;
}

export function sumTotals(rows: readonly IngredientRow[]): Totals {
  const sum = { ...EMPTY_TOTALS };
  for (const row of rows) {
    const totals = rowMacros(row);
    for (const key of Object.keys(sum) as (keyof Totals)[]) sum[key] += totals[key];
  }
  return sum;
}

type Portion = Pick<IngredientRow, Amount | "weight" | "macroMode" | "pieces">;

/** The amounts of all pieces; nothing without a weight. */
export function rowMacros(row: Portion): Totals {
  const weight = readAmount(row.weight);
  if (weight <= 0) return { ...EMPTY_TOTALS };
  const pieces = pieceCountOf(row);
  const total = (amount: Amount) => {
    const typed = typedAmount(row, amount);
    return (row.macroMode === "portion" ? typed : (typed * weight) / 100) * pieces;
  };
  return {
    kcal: total("kcal_per_100"),
    protein: total("protein_per_100"),
    fat: total("fat_per_100"),
    carbs: total("carbs_per_100"),
    fiber: total("fiber_per_100"),
  };
}

export function rowKcalPer100(row: Portion): number {
  return amountPer100(row, "kcal_per_100");
}

/** A whole number from 1. */
export function pieceCountOf({ pieces }: Pick<IngredientRow, "pieces">): number {
  return ingredientPieces({ pieces: readAmount(pieces) });
}

/** The weight of one piece of each. */
export function sumRowWeights(rows: readonly IngredientRow[]): number {
  return rows.reduce((sum, row) => sum + readAmount(row.weight), 0);
}

export function sumRowTotalWeights(rows: readonly IngredientRow[]): number {
  return rows.reduce((sum, row) => sum + readAmount(row.weight) * pieceCountOf(row), 0);
}

/** The names of ingredients that cannot be saved because they lack a weight. */
export function unweightedRowNames(rows: readonly IngredientRow[]): string[] {
  const names = rows
    .filter((row) => readAmount(row.weight) <= 0)
    .map((row) => row.food_name.trim())
    .filter((name) => name !== "");
  return [...new Set(names)];
}

/** Rows without a name or a weight are left out. */
export function rowsToPayload(rows: readonly IngredientRow[]): DishIngredientPayload[] {
  return rows
    .map((row) => {
      const pieces = pieceCountOf(row);
      // Three pieces of 33.333333 g are 100 g.
      const weight = roundTo(readAmount(row.weight) * pieces, 3);
      const exactRow = { ...row, weight: String(weight / pieces) };
      return {
        food_name: row.food_name.trim(),
        weight,
        ...mapPer100Columns((amount) => amountPer100(exactRow, amount)),
        macro_mode: row.macroMode,
        pieces: pieces > 1 ? pieces : null,
        ...(row.barcode && { barcode: row.barcode }),
      };
    })
    .filter(({ food_name, weight }) => food_name !== "" && weight > 0);
}

type StoredIngredient = Pick<
  DishIngredientRow,
  "id" | "food_name" | "weight" | "macro_mode" | "pieces" | Amount
>;

export function dishIngredientsToRows(ingredients: readonly StoredIngredient[]): IngredientRow[] {
  return ingredients.map((ingredient) => {
    const pieces = ingredientPieces(ingredient);
    const pieceWeight = ingredient.weight / pieces;
    const isPortion = ingredient.macro_mode === "portion";
    return {
      tempId: ingredient.id,
      food_name: ingredient.food_name,
      weight: String(roundClean(pieceWeight)),
      ...mapPer100Columns((amount) =>
        String(
          isPortion && pieceWeight > 0
            ? roundClean((ingredient[amount] * pieceWeight) / 100)
            : ingredient[amount],
        ),
      ),
      macroMode: isPortion ? "portion" : "per100",
      pieces: String(pieces),
    };
  });
}

function amountPer100(row: Portion, amount: Amount): number {
  const typed = typedAmount(row, amount);
  const weight = readAmount(row.weight);
  return row.macroMode === "portion" && weight > 0 ? (typed * 100) / weight : typed;
}

/** Nothing contains less than nothing. */
function typedAmount(row: Portion, amount: Amount): number {
  return Math.max(0, readAmount(row[amount]));
}
