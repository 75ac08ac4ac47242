import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import { ArchivedDayNotice } from "./ArchivedDayNotice";
import type { DayFigures } from "./figures/calcDayFigures";
import type { ShownDay } from "./figures/useShownDay";

interface DayLogProps {
  day: ShownDay;
  figures: DayFigures;
}

/** What the day holds, under its cards. */
export function DayLog({ day, figures }: DayLogProps) {
  const { t } = useTranslation();
  if (figures.isNothingLogged) {
    return <Text className="text-sm text-muted">{t("today.nothingLogged")}</Text>;
  }
  return <View>{day.archive && <ArchivedDayNotice entryCount={day.archive.entry_count} />}</View>;
}
