import { useTranslation } from "react-i18next";
import { ListHeaderMenu } from "@/ui/header/ListHeaderMenu";
import { ScreenHeader } from "@/ui/header/ScreenHeader";

export function DishesHeader() {
  const { t } = useTranslation();
  return (
    <ScreenHeader
      title={t("tabs.dishes")}
      right={<ListHeaderMenu removeAllLabel={t("dishes.removeAll")} />}
    />
  );
}
