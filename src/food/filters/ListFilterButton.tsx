import SlidersHorizontal from "lucide-react-native/icons/sliders-horizontal";
import { useTranslation } from "react-i18next";
import { View } from "react-native";
import { HeaderIconButton } from "@/ui/header/HeaderIconButton";
import { useHeaderMenuStore } from "@/ui/header/headerActions";
import { useColors } from "@/ui/theme/theme";
import { selectActiveFilterCount } from "./countActiveFilters";
import type { ListFilterStore } from "./createListFilterStore";

interface ListFilterButtonProps<SortKey extends string> {
  store: ListFilterStore<SortKey>;
}

/** Stands in the header of a list that has something to filter, with a dot while it is filtered. */
export function ListFilterButton<SortKey extends string>({
  store: useStore,
}: ListFilterButtonProps<SortKey>) {
  const { t } = useTranslation();
  const { tabTint, sub } = useColors();
  const isOffered = useHeaderMenuStore((state) => state.filterable);
  const isFiltered = useStore(selectActiveFilterCount) > 0;
  const openSheet = useStore((state) => state.openSheet);
  if (!isOffered) return null;
  return (
    <HeaderIconButton
      icon={<SlidersHorizontal size={20} color={isFiltered ? tabTint : sub} />}
      accessibilityLabel={t("listFilter.title")}
      onPress={openSheet}
    >
      {isFiltered && <View className="absolute right-2.5 top-2.5 h-2 w-2 rounded-[4px] bg-tint" />}
    </HeaderIconButton>
  );
}
