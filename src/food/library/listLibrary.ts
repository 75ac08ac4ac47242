import type { DraftSummary } from "@/food/drafts/summarizeDraft";
import { matchesQuery } from "@/food/filters/listFilters";
import type { FoodLibraryFilters } from "@/food/filters/useFoodLibraryFilterStore";
import type { FoodLibraryRow } from "@/records/rows.types";
import { sortByText } from "@/values/sortByText";

interface Library {
  foods: readonly FoodLibraryRow[];
  /** Foods that were never saved. */
  drafts: readonly DraftSummary[];
  /** The foods that share their barcode with another one. */
  duplicateIds: ReadonlySet<string>;
}

/** A food that was never saved, or one of the library. */
export type LibraryListRow =
  { id: string; draft: DraftSummary } | { id: string; food: FoodLibraryRow };

/** What the filters let through, in their order. The drafts come first, as they are. */
export function listLibrary(
  { foods, drafts, duplicateIds }: Library,
  { query, draftsOnly, duplicatesOnly, sortKey, sortDir }: FoodLibraryFilters,
  language: string,
): LibraryListRow[] {
  const shownDrafts = duplicatesOnly
    ? []
    : drafts.filter(({ name }) => matchesQuery(name, undefined, query));
  const shownFoods = draftsOnly
    ? []
    : foods.filter(
        ({ id, name }) =>
          (!duplicatesOnly || duplicateIds.has(id)) && matchesQuery(name, undefined, query),
      );
  return [
    ...shownDrafts.map((draft) => ({ id: draft.id, draft })),
    ...(sortKey === "kcal"
      ? sortByKcal(shownFoods, sortDir)
      : sortByText(shownFoods, ({ name }) => name, { language, dir: sortDir })
    ).map((food) => ({ id: food.id, food })),
  ];
}

function sortByKcal(
  foods: readonly FoodLibraryRow[],
  dir: FoodLibraryFilters["sortDir"],
): FoodLibraryRow[] {
  const sign = dir === "desc" ? -1 : 1;
  return [...foods].sort((a, b) => sign * (a.kcal_per_100 - b.kcal_per_100));
}
