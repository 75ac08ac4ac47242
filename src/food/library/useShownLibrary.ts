import { useEffect, useMemo } from "react";
import { useTranslation } from "react-i18next";
import { useDrafts } from "@/food/drafts/useDrafts";
import { useFoodLibraryFilterStore } from "@/food/filters/useFoodLibraryFilterStore";
import { listLibrary } from "./listLibrary";
import { useDuplicateBarcodes } from "./useDuplicateBarcodes";
import { type LibrarySource, useFoodsOfSource } from "./useFoodsOfSource";

/** The rows of one tab of the library, as it is filtered and sorted now. */
export function useShownLibrary(source: LibrarySource) {
  const isOwn = source === "user";
  const { i18n } = useTranslation();
  // Both are read before the foods, so that nothing is put above the list later.
  const { newDrafts } = useDrafts("entry");
  const { duplicateIds, loaded: areDuplicatesLoaded } = useDuplicateBarcodes();
  const { foods, isComplete, failed, reload } = useFoodsOfSource(source);
  const filters = useFoodLibraryFilterStore((state) => state.filters);
  useEndOfDuplicates(areDuplicatesLoaded && duplicateIds.size === 0);

  const drafts = isOwn ? newDrafts : NO_DRAFTS;
  const rows = useMemo(
    () =>
      listLibrary(
        { foods: foods ?? [], drafts, duplicateIds },
        isOwn ? filters : { ...filters, draftsOnly: false, duplicatesOnly: false },
        i18n.language,
      ),
    [foods, drafts, duplicateIds, isOwn, filters, i18n.language],
  );
  // What is there so far is the beginning of the list only in this order.
  const isBeginning = filters.sortKey === "name" && filters.sortDir === "asc" && rows.length > 0;
  return {
    rows,
    isLoading: !foods || !(isComplete || isBeginning),
    failed,
    reload,
    hasRows: Boolean(foods?.length) || (foods !== undefined && drafts.length > 0),
    duplicateCount: isOwn && !filters.duplicatesOnly ? duplicateIds.size : 0,
  };
}

const NO_DRAFTS: [] = [];

/** Nobody could tell why a list without duplicates is empty. */
function useEndOfDuplicates(areNone: boolean) {
  const filters = useFoodLibraryFilterStore((state) => state.filters);
  const apply = useFoodLibraryFilterStore((state) => state.apply);
  useEffect(() => {
    if (areNone && filters.duplicatesOnly) apply({ ...filters, duplicatesOnly: false });
  }, [areNone, filters, apply]);
}
