import { useTranslation } from "react-i18next";
import { useToday } from "@/diet/day/useToday";
import { formatDayLabel, toLocale } from "@/values/dates";

/** Names days: "Today", or such as "Thu, Mar 5". */
export function useDayLabels(): (date: string) => string {
  const { t, i18n } = useTranslation();
  const today = useToday();
  return (date) => formatDayLabel(date, today, t("calendar.today"), toLocale(i18n.language));
}
