import { type IngredientRow, pieceCountOf, rowMacros } from "@/records/ingredientRows";
import type { EntryRow, MacroMode } from "@/records/rows.types";
import { type Totals, type TotalsColumns, toTotalsColumns } from "@/records/totals";
import { readAmount } from "@/values/numbers";

/** The values that make or change an item of the simulation basket. */
export interface BasketItemArgs extends TotalsColumns {
  food_name: string;
  /** Grams. */
  quantity: number;
  tag_id: string | null;
  pieces?: number | null;
  macro_mode?: MacroMode;
  /** The dish that the item stands for, and the share of it. */
  dish_id?: string;
  dish_fraction?: number;
}

type MacrosForBasket = Pick<
  BasketItemArgs,
  "food_name" | "quantity" | "tag_id" | "pieces" | "macro_mode"
> & { totals: Totals; dish_id?: string | null };

export function buildBasketArgsFromMacros({
  food_name,
  quantity,
  totals,
  tag_id,
  pieces,
  macro_mode,
  dish_id,
}: MacrosForBasket): BasketItemArgs {
  return {
    food_name,
    quantity,
    ...toTotalsColumns(totals),
    tag_id,
    pieces,
    macro_mode,
    ...(dish_id && { dish_id, dish_fraction: 1 }),
  };
}

export function buildIngredientBasketArgs(
  row: IngredientRow,
  tag_id: string | null,
): BasketItemArgs {
  const pieces = pieceCountOf(row);
  return buildBasketArgsFromMacros({
    food_name: row.food_name.trim(),
    quantity: readAmount(row.weight) * pieces,
    totals: rowMacros(row),
    tag_id,
    pieces,
    macro_mode: row.macroMode,
  });
}

type LoggedFood = TotalsColumns &
  Pick<EntryRow, "food_name" | "quantity" | "tag_id"> &
  Partial<Pick<EntryRow, "pieces" | "macro_mode">>;

/** An entry goes into the basket as a plain food, even if it was logged from a dish. */
export function entryBasketArgs(entry: LoggedFood): BasketItemArgs {
  const { food_name, quantity, kcal, protein_g, fat_g, carbs_g, fiber_g } = entry;
  return {
    food_name,
    quantity,
    kcal,
    protein_g,
    fat_g,
    carbs_g,
    fiber_g,
    tag_id: entry.tag_id,
    pieces: entry.pieces || null,
    macro_mode: entry.macro_mode,
  };
}
