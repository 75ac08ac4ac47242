import type { EntryRow } from "@/records/rows.types";
import type { TotalsColumns } from "@/records/totals";
import { buildRoute } from "@/values/buildRoute";
import { fmt1, roundClean } from "@/values/numbers";

type FoodAmounts = TotalsColumns &
  Pick<EntryRow, "food_name" | "quantity" | "pieces" | "macro_mode">;

/** What the food editor edits, if anything, and what else it opens with. */
interface AddEntryKeys {
  /** A logged entry. */
  id?: string;
  libraryId?: string;
  /** An item of the simulation basket. */
  simId?: string;
  /** Logs a known food again. */
  locked?: boolean;
  tag?: string | null;
  date?: string;
  barcode?: string | null;
}

/** Opens the food editor with the amounts of one piece, or with those of 100 g. */
export function addEntryRoute(food: FoodAmounts, keys: AddEntryKeys): string {
  const { id, libraryId, simId, locked, tag, date, barcode } = keys;
  const quantity = food.quantity > 0 ? food.quantity : 100;
  const pieces = Math.max(food.pieces ?? 1, 1);
  const isPortion = food.macro_mode === "portion";
  const pieceWeight = quantity / pieces;
  const amount = (total: number) =>
    isPortion ? roundClean(total / pieces) : fmt1((total * 100) / quantity);

  return buildRoute("/add-entry", {
    id,
    libraryId,
    simId,
    food: food.food_name,
    weight: isPortion || simId ? roundClean(pieceWeight) : fmt1(pieceWeight),
    kcal: amount(food.kcal),
    protein: amount(food.protein_g),
    fat: amount(food.fat_g),
    carbs: amount(food.carbs_g),
    fiber: amount(food.fiber_g),
    mode: isPortion ? "portion" : "per100",
    locked: locked ? 1 : null,
    pieces: isPortion || pieces > 1 ? pieces : null,
    tag,
    date,
    barcode,
  });
}
