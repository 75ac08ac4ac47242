import { useTranslation } from "react-i18next";
import { Button } from "@/ui/Button";
import { selectActiveFilterCount } from "./countActiveFilters";
import type { ListFilterStore } from "./createListFilterStore";

interface AdjustFiltersButtonProps<SortKey extends string> {
  store: ListFilterStore<SortKey>;
}

/** For a list without results: opens its filters, if there are any. */
export function AdjustFiltersButton<SortKey extends string>({
  store: useStore,
}: AdjustFiltersButtonProps<SortKey>) {
  const { t } = useTranslation();
  const isFiltered = useStore(selectActiveFilterCount) > 0;
  const openSheet = useStore((state) => state.openSheet);
  return isFiltered && <Button size="md" label={t("listFilter.adjust")} onPress={openSheet} />;
}
