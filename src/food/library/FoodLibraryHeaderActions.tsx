import { useTranslation } from "react-i18next";
import { ListFilterButton } from "@/food/filters/ListFilterButton";
import { useFoodLibraryFilterStore } from "@/food/filters/useFoodLibraryFilterStore";
import { HeaderActionsRow } from "@/ui/header/HeaderActionsRow";
import { HeaderAddButton } from "@/ui/header/HeaderAddButton";
import { ListHeaderMenu } from "@/ui/header/ListHeaderMenu";

export function FoodLibraryHeaderActions() {
  const { t } = useTranslation();
  return (
    <HeaderActionsRow roomFor={3}>
      <ListFilterButton store={useFoodLibraryFilterStore} />
      <HeaderAddButton accessibilityLabel={t("foodLibrary.add")} />
      <ListHeaderMenu updateSystemFoodsLabel={t("foodLibrary.updateSystemFoods")} />
    </HeaderActionsRow>
  );
}
