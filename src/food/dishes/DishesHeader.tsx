import { useTranslation } from "react-i18next";
import { ListFilterButton } from "@/food/filters/ListFilterButton";
import { useDishFilterStore } from "@/food/filters/useDishFilterStore";
import { HeaderActionsRow } from "@/ui/header/HeaderActionsRow";
import { ListHeaderMenu } from "@/ui/header/ListHeaderMenu";
import { ScreenHeader } from "@/ui/header/ScreenHeader";

export function DishesHeader() {
  const { t } = useTranslation();
  return (
    <ScreenHeader
      title={t("tabs.dishes")}
      right={
        <HeaderActionsRow>
          <ListFilterButton store={useDishFilterStore} />
          <ListHeaderMenu removeAllLabel={t("dishes.removeAll")} />
        </HeaderActionsRow>
      }
    />
  );
}
