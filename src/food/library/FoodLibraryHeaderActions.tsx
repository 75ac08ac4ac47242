import { useTranslation } from "react-i18next";
import { HeaderActionsRow } from "@/ui/header/HeaderActionsRow";
import { HeaderAddButton } from "@/ui/header/HeaderAddButton";
import { ListHeaderMenu } from "@/ui/header/ListHeaderMenu";

export function FoodLibraryHeaderActions() {
  const { t } = useTranslation();
  return (
    <HeaderActionsRow>
      <HeaderAddButton accessibilityLabel={t("foodLibrary.add")} />
      <ListHeaderMenu updateSystemFoodsLabel={t("foodLibrary.updateSystemFoods")} />
    </HeaderActionsRow>
  );
}
