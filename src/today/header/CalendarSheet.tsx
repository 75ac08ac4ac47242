import { useState } from "react";
import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import { ChartLegend } from "@/body/stats/charts/ChartLegend";
import { useToday } from "@/diet/day/useToday";
import { useProfile } from "@/diet/profile/useProfile";
import { BottomSheet } from "@/ui/overlays/BottomSheet";
import { LoadError } from "@/ui/screen/LoadError";
import { TextLink } from "@/ui/TextLink";
import { useColors } from "@/ui/theme/theme";
import { capitalize } from "@/values/capitalize";
import { dateFormat, getMonthStart, shiftMonth, toLocale } from "@/values/dates";
import { CALENDAR_COLORS, type CalendarColor } from "./calendarColor";
import { MonthGrid } from "./MonthGrid";
import { StepChevron } from "./StepChevron";
import { useMonthStats } from "./useMonthStats";

interface CalendarSheetProps {
  visible: boolean;
  selectedDate: string;
  onSelectDate: (date: string) => void;
  onClose: () => void;
}

/** The way to any day, coloured by how the days went. */
export function CalendarSheet({ onClose, ...month }: CalendarSheetProps) {
  const { t } = useTranslation();
  return (
    <BottomSheet visible={month.visible} title={t("calendar.title")} onClose={onClose}>
      {/* A component of its own, so that it reads the log only while the sheet is open. */}
      <Month {...month} />
    </BottomSheet>
  );
}

function Month({ visible, selectedDate, onSelectDate }: Omit<CalendarSheetProps, "onClose">) {
  const { t, i18n } = useTranslation();
  const locale = toLocale(i18n.language);
  const today = useToday();
  const { profile } = useProfile();
  const { monthStart, setMonthStart } = useShownMonth(visible ? selectedDate : null, today);
  const { days, error, reload } = useMonthStats(monthStart, profile);
  return (
    <View>
      <View className="flex-row items-center">
        <StepChevron
          to="previous"
          label={t("calendar.previousMonth")}
          onPress={() => setMonthStart(shiftMonth(monthStart, -1))}
        />
        <Text
          accessibilityRole="header"
          accessibilityLiveRegion="polite"
          className="flex-1 text-center text-base font-semibold text-foreground"
        >
          {capitalize(fmtMonth(monthStart, locale), locale)}
        </Text>
        <StepChevron
          to="next"
          label={t("calendar.nextMonth")}
          disabled={monthStart >= getMonthStart(today)}
          onPress={() => setMonthStart(shiftMonth(monthStart, 1))}
        />
      </View>
      <TextLink tone="tint" className="self-center" onPress={() => onSelectDate(today)}>
        {t("calendar.today")}
      </TextLink>
      <MonthGrid
        monthStart={monthStart}
        selectedDate={selectedDate}
        days={days}
        today={today}
        onSelectDate={onSelectDate}
      />
      {error ? <LoadError onRetry={reload} /> : <Legend />}
    </View>
  );
}

/** The month of the selected date, until the user goes to another one. */
function useShownMonth(selectedDate: string | null, today: string) {
  const [monthStart, setMonthStart] = useState(getMonthStart(selectedDate ?? today));
  const [followedDate, setFollowedDate] = useState(selectedDate);
  if (followedDate !== selectedDate) {
    setFollowedDate(selectedDate);
    if (selectedDate !== null) setMonthStart(getMonthStart(selectedDate));
  }
  return { monthStart, setMonthStart };
}

const fmtMonth = dateFormat({ month: "long", year: "numeric" });

function Legend() {
  const { t } = useTranslation();
  const colors = useColors();
  const items = Object.entries(CALENDAR_COLORS).map(([color, labelKey]) => ({
    label: t(labelKey),
    color: colors[color as CalendarColor],
  }));
  return <ChartLegend items={items} className="" />;
}
