import { useTranslation } from "react-i18next";
import { fmtShortDate, toLocale } from "@/values/dates";
import { storedWeekEnd } from "../periodization/planWeeks";

/** From a week's first day to its Sunday, as "Jan 7 – Jan 11". */
export function useTrainingWeekRange(weekStart: string): string {
  const { t, i18n } = useTranslation();
  const locale = toLocale(i18n.language);
  return t("trainings.history.range", {
    from: fmtShortDate(weekStart, locale),
    to: fmtShortDate(storedWeekEnd({ week_start: weekStart }), locale),
  });
}
