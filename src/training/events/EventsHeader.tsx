import { useTranslation } from "react-i18next";
import { ScreenHeader } from "@/ui/header/ScreenHeader";

export function EventsHeader() {
  const { t } = useTranslation();
  return <ScreenHeader title={t("events.title")} />;
}
