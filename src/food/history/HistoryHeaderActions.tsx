import { useTranslation } from "react-i18next";
import { ListFilterButton } from "@/food/filters/ListFilterButton";
import { useHistoryFilterStore } from "@/food/filters/useHistoryFilterStore";
import { HeaderActionsRow } from "@/ui/header/HeaderActionsRow";
import { ListHeaderMenu } from "@/ui/header/ListHeaderMenu";

export function HistoryHeaderActions() {
  const { t } = useTranslation();
  return (
    <HeaderActionsRow>
      <ListFilterButton store={useHistoryFilterStore} />
      <ListHeaderMenu removeAllLabel={t("history.removeAll")} />
    </HeaderActionsRow>
  );
}
