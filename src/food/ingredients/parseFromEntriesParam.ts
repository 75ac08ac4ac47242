import { ingredientPieces } from "@/records/ingredientPieces";
import type { IngredientRow } from "@/records/ingredientRows";
import type { MacroMode } from "@/records/rows.types";
import { mapPer100Columns } from "@/records/totals";
import { newId } from "@/values/newId";
import { isFiniteNumber } from "@/values/numbers";

/** An ingredient in the "fromEntries" parameter of the dish editor. */
export interface FromEntriesRow {
  food_name: string;
  /** Grams of one piece. */
  weight: number;
  /** In 100 g or, with the mode "portion", in one piece. */
  kcal_per_100: number;
  protein_per_100: number;
  fat_per_100: number;
  carbs_per_100: number;
  fiber_per_100?: number;
  macro_mode?: MacroMode;
  pieces?: number;
  barcode?: string;
}

/** The parameter may come from a link that anybody wrote. Null when it is no list. */
export function parseFromEntriesParam(text: string): IngredientRow[] | null {
  let list: unknown;
  try {
    list = JSON.parse(text);
  } catch {
    return null;
  }
  return Array.isArray(list) ? list.filter(isNamed).map(toIngredientRow) : null;
}

type ReceivedRow = { food_name: string } & { [Key in keyof FromEntriesRow]?: unknown };

function isNamed(row: unknown): row is ReceivedRow {
  return typeof (row as ReceivedRow | null)?.food_name === "string";
}

function toIngredientRow(row: ReceivedRow): IngredientRow {
  const { food_name, weight, macro_mode, pieces, barcode } = row;
  return {
    tempId: newId(),
    food_name,
    weight: numberText(weight),
    ...mapPer100Columns((amount) => numberText(row[amount])),
    macroMode: macro_mode === "portion" ? "portion" : "per100",
    pieces: String(ingredientPieces({ pieces: isFiniteNumber(pieces) ? pieces : 1 })),
    ...(typeof barcode === "string" && barcode !== "" && { barcode }),
  };
}

function numberText(value: unknown): string {
  return isFiniteNumber(value) ? String(value) : "0";
}
