import type { SharedEntry } from "@/cloud/share/importPayload.types";
import { parseQueryParams } from "@/cloud/share/parseQueryParams";
import { useKeyedRead } from "@/db/live/useKeyedRead";
import { getEntryById } from "@/db/tables/entries";
import { givesAmounts, isLoggedFrom } from "@/db/tables/findFoodOf";
import { entryBasketArgs } from "@/diet/basket/basketArgs";
import { useSimulationBasketStore } from "@/diet/basket/useSimulationBasketStore";
import { useIsArchivedDate } from "@/diet/day/isArchivedDate";
import { useLiveDishId } from "@/food/dishes/useLiveDishId";
import { addEntryRoute } from "@/food/editors/addEntryRoute";
import { buildAddToLogRoute } from "@/food/history/buildAddToLogRoute";
import {
  buildLibraryEditRoute,
  libraryRowToHistoryRow,
} from "@/food/library/buildLibraryEditRoute";
import { useFoodBarcodeByName } from "@/food/library/useFoodBarcodesByName";
import { useFoodLibraryLookup } from "@/food/library/useFoodLibraryLookup";
import { resolveEntryDisplay } from "@/food/portion/resolveEntryDisplay";
import type { EntryDetailRouteParams } from "@/food/rows/buildEntryDetailRoute";
import type { EntryRow, FoodLibraryRow } from "@/records/rows.types";
import { mapTotals, toPer100Values, toTotals } from "@/records/totals";
import { buildRoute } from "@/values/buildRoute";
import { fmt1 } from "@/values/numbers";

/** A logged food or a food of the library, and what can be done with it. */
export function useEntryDetail(params: EntryDetailRouteParams) {
  const { id = "", deleteKind, tag_id = null } = params;
  const isLibrary = deleteKind === "library";
  const { value: entry = null } = useKeyedRead(isLibrary ? null : id, getEntryById);
  const { row: food, settled } = useFoodLibraryLookup(isLibrary ? id : entry?.food_id);
  const namesake = useFoodBarcodeByName(entry && settled && !food ? entry.food_name : null);
  const archived = useIsArchivedDate(entry?.date);
  const dishId = useLiveDishId(entry?.dish_id);
  const simMatch = useSimulationBasketStore(({ items }) =>
    items.find(({ source_entry_id }) => source_entry_id === id),
  );

  const display = isLibrary && food ? displayFood(food) : resolveEntryDisplay(entry, params);
  const canChange = isLibrary || (entry !== null && entry.deleted_at === null && !archived);
  const loggedFood = {
    food_name: display.name,
    // An automatic meal has no weight.
    quantity: entry?.source === "auto_buffer" ? 0 : (display.quantity ?? 0),
    kcal: display.kcal,
    protein_g: display.protein ?? 0,
    fat_g: display.fat ?? 0,
    carbs_g: display.carbs ?? 0,
    fiber_g: display.fiber ?? 0,
  };
  const barcode = food?.barcode?.trim() || namesake.barcode;
  return {
    id,
    isLibrary,
    ...loggedFood,
    hasMacros: display.hasMacros,
    barcode,
    barcodeSettled: (isLibrary || entry !== null) && settled && namesake.settled,
    archived,
    canChange,
    editRoute: canChange ? findEditRoute(params, entry, isLibrary ? food : null) : undefined,
    addToLogRoute: findAddToLogRoute(params, entry, food),
    sourceDish: canChange && entry && dishId ? { dishId, date: entry.date } : null,
    simMatch,
    sharedEntry: {
      ...loggedFood,
      ...(display.pieces && display.pieces > 1 && { pieces: display.pieces }),
      ...(barcode && { barcode }),
    } satisfies SharedEntry,
    basketArgs: entryBasketArgs({
      ...loggedFood,
      tag_id,
      pieces: display.pieces,
      macro_mode: entry?.macro_mode,
    }),
  };
}

export type EntryDetail = ReturnType<typeof useEntryDetail>;

function displayFood(food: FoodLibraryRow) {
  const { food_name: name, quantity, pieces, ...macros } = libraryRowToHistoryRow(food);
  return { name, quantity, pieces, ...toTotals(macros), hasMacros: true };
}

function findEditRoute(
  params: EntryDetailRouteParams,
  entry: EntryRow | null,
  food: FoodLibraryRow | null,
): string | undefined {
  if (food) return buildLibraryEditRoute(food);
  if (!entry) return editorRoute(params.editRoute);
  // Nobody logged it, and nobody can edit it.
  if (entry.source === "auto_buffer") return undefined;
  return addEntryRoute(entry, { id: entry.id, tag: entry.tag_id, date: entry.date });
}

/** The food is that of the library, or the one that the entry was logged from. */
function findAddToLogRoute(
  params: EntryDetailRouteParams,
  entry: EntryRow | null,
  food: FoodLibraryRow | null,
): string | undefined {
  const route = editorRoute(params.addToLogRoute);
  if (!food) return route;
  if (!entry) return buildAddToLogRoute(libraryRowToHistoryRow(food));
  return route && takesLibraryValues(food, entry) ? withValuesOf(food, route) : route;
}

/** Whether an entry is logged again with the values of its food, and not with those in the link. */
function takesLibraryValues(food: FoodLibraryRow, entry: EntryRow): boolean {
  // If it was logged from this food, that was corrected since.
  if (!givesAmounts(food, entry)) return isLoggedFrom(food, entry);
  // What was typed for a portion stays. Of 100 g the link has only rounded values.
  return entry.macro_mode !== "portion";
}

/** The rest of the link stays, such as the day that the user was looking at. */
function withValuesOf(food: FoodLibraryRow, route: string): string {
  const values = mapTotals(toPer100Values(food), fmt1);
  return buildRoute("/add-entry", { ...parseQueryParams(route), ...values, mode: "per100" });
}

/** A link that anybody wrote may lead to the food editor and to nowhere else. */
function editorRoute(route: string | undefined): string | undefined {
  return route?.startsWith("/add-entry?") ? route : undefined;
}
