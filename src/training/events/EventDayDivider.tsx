import { useTranslation } from "react-i18next";
import { LabeledDivider } from "@/ui/lists/LabeledDivider";
import { daysBetweenISO, fmtWeekdayDate, todayISO, toLocale } from "@/values/dates";

interface EventDayDividerProps {
  date: string;
  /** That of the event before it; null for the first one. */
  prevDate: string | null;
}

/** Stands above an event and tells how long it is until then. */
export function EventDayDivider({ date, prevDate }: EventDayDividerProps) {
  const { t, i18n } = useTranslation();
  const day = fmtWeekdayDate(date, toLocale(i18n.language));
  const untilThen = (keys: typeof UNTIL_FIRST | typeof UNTIL_LATER) => {
    const count = daysOn(todayISO(), date);
    return t(keys[Math.min(count, 2)] as (typeof keys)[number], { count });
  };
  if (prevDate === null) return <LabeledDivider label={`${untilThen(UNTIL_FIRST)} · ${day}`} />;

  const gap = daysOn(prevDate, date);
  const sinceLast =
    gap === 0 ? t("events.divider.sameDay") : t("events.divider.gapDays", { count: gap });
  return <LabeledDivider label={[sinceLast, day, untilThen(UNTIL_LATER)].join(" · ")} />;
}

/** By the days that are left: none, one or more. */
const UNTIL_FIRST = [
  "events.divider.today",
  "events.divider.tomorrow",
  "events.divider.inDays",
] as const;
const UNTIL_LATER = [
  "events.divider.fromTodayToday",
  "events.divider.fromTodayTomorrow",
  "events.divider.fromToday",
] as const;

function daysOn(from: string, to: string): number {
  return Math.max(0, daysBetweenISO(from, to));
}
