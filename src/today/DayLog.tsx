import { useLayoutEffect } from "react";
import { useTranslation } from "react-i18next";
import { useToday } from "@/diet/day/useToday";
import type { EventRecord } from "@/records/eventRecord";
import { MutedText } from "@/ui/MutedText";
import { ArchivedDayNotice } from "./ArchivedDayNotice";
import type { DayFigures } from "./figures/calcDayFigures";
import type { ShownDay } from "./figures/useShownDay";
import { FoodHistoryLink } from "./log/FoodHistoryLink";
import { TodayActivityLog } from "./log/TodayActivityLog";
import { TodayFoodLog } from "./log/TodayFoodLog";

interface DayLogProps {
  day: ShownDay;
  figures: DayFigures;
  /** Those that are still to be done. */
  plannedSessions: readonly EventRecord[];
  onAutoMealPress: () => void;
  /** Runs when the rows of another day take the place of the last ones. */
  onOtherDay: () => void;
}

/** What the day holds, under its cards. */
export function DayLog({
  day,
  figures,
  plannedSessions,
  onAutoMealPress,
  onOtherDay,
}: DayLogProps) {
  const { t } = useTranslation();
  const isToday = day.date === useToday();
  // biome-ignore lint/correctness/useExhaustiveDependencies: the day is what it waits for.
  useLayoutEffect(onOtherDay, [day.date, onOtherDay]);
  if (figures.isNothingLogged) {
    return (
      <>
        <MutedText className="mb-2">{t("today.nothingLogged")}</MutedText>
        <FoodHistoryLink />
      </>
    );
  }
  return (
    <>
      <TodayActivityLog
        activityEntries={figures.activityEntries}
        plannedSessions={plannedSessions}
      />
      {day.archive ? (
        <>
          <ArchivedDayNotice entryCount={day.archive.entry_count} />
          <FoodHistoryLink />
        </>
      ) : (
        <TodayFoodLog
          foodEntries={figures.foodEntries}
          date={day.date}
          isToday={isToday}
          onAutoMealPress={onAutoMealPress}
        />
      )}
    </>
  );
}
