import { useTranslation } from "react-i18next";
import { ListHeaderMenu } from "@/ui/header/ListHeaderMenu";

export function HistoryHeaderActions() {
  const { t } = useTranslation();
  return <ListHeaderMenu removeAllLabel={t("history.removeAll")} />;
}
