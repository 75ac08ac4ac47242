import { mapTotals, type TotalsColumns, toPer100Columns, toTotals } from "@/records/totals";
import { buildRoute } from "@/values/buildRoute";
import { roundClean } from "@/values/numbers";
import type { FromEntriesRow } from "./parseFromEntriesParam";

interface AddedFood extends TotalsColumns {
  food_name: string;
  quantity: number;
}

interface RouteOptions {
  barcode?: string | null;
  fromPaste?: boolean;
}

/** Opens a dish with the food as one more ingredient: one portion, whatever it weighs. */
export function buildAddToDishRoute(
  dishId: string,
  food: AddedFood,
  { barcode, fromPaste }: RouteOptions = {},
): string {
  const ingredient: FromEntriesRow = {
    food_name: food.food_name,
    weight: roundClean(food.quantity),
    ...toPer100Columns(mapTotals(toTotals(food), roundClean)),
    macro_mode: "portion",
    ...(barcode && { barcode }),
  };
  const fromEntries = JSON.stringify([ingredient]);
  return buildRoute("/add-dish", { id: dishId, fromEntries, fromPaste: fromPaste ? 1 : null });
}
