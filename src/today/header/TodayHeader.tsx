import Calendar from "lucide-react-native/icons/calendar";
import { memo, useState } from "react";
import { useTranslation } from "react-i18next";
import { Pressable, Text, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { useToday } from "@/diet/day/useToday";
import { useUIStore } from "@/diet/day/useUIStore";
import { HeaderActionsRow } from "@/ui/header/HeaderActionsRow";
import { useColors } from "@/ui/theme/theme";
import { capitalize } from "@/values/capitalize";
import { formatDayLabel, toLocale } from "@/values/dates";
import { CalendarSheet } from "./CalendarSheet";
import { ProfileMenu } from "./ProfileMenu";
import { StepChevron } from "./StepChevron";
import { TodayMenu } from "./TodayMenu";

/** The shown day, the ways to other days, and the menus. The tab bar draws all headers at each change. */
export const TodayHeader = memo(function TodayHeader() {
  const { t } = useTranslation();
  const { top } = useSafeAreaInsets();
  const today = useToday();
  const isToday = useUIStore((state) => state.currentDate === today);
  const { prevDay, nextDay } = useUIStore.getState();
  return (
    <View className="border-b border-border bg-background px-2" style={{ paddingTop: top }}>
      <View className="min-h-[52px] flex-row items-center">
        <StepChevron to="previous" label={t("calendar.previousDay")} onPress={prevDay} />
        <DayTitle />
        <StepChevron to="next" label={t("calendar.nextDay")} onPress={nextDay} disabled={isToday} />
        <HeaderActionsRow>
          <ProfileMenu />
          <TodayMenu />
        </HeaderActionsRow>
      </View>
    </View>
  );
});

/** The shown day, which opens the calendar. */
function DayTitle() {
  const { t, i18n } = useTranslation();
  const { sub } = useColors();
  const date = useUIStore((state) => state.currentDate);
  const today = useToday();
  const locale = toLocale(i18n.language);
  const [isCalendarOpen, setIsCalendarOpen] = useState(false);
  const closeCalendar = () => setIsCalendarOpen(false);
  return (
    <>
      <Pressable
        accessibilityRole="button"
        accessibilityHint={t("calendar.title")}
        onPress={() => setIsCalendarOpen(true)}
        className="min-h-11 flex-1 flex-row items-center justify-center gap-1.5 active:opacity-60"
      >
        <Text
          accessibilityLiveRegion="polite"
          numberOfLines={1}
          adjustsFontSizeToFit
          className="shrink text-lg font-semibold text-foreground"
        >
          {capitalize(formatDayLabel(date, today, t("today.todayLabel"), locale), locale)}
        </Text>
        <View>
          <Calendar size={16} color={sub} />
        </View>
      </Pressable>
      <CalendarSheet
        visible={isCalendarOpen}
        selectedDate={date}
        onSelectDate={(picked) => {
          closeCalendar();
          useUIStore.getState().setCurrentDate(picked);
        }}
        onClose={closeCalendar}
      />
    </>
  );
}
