import { memo, useMemo } from "react";
import { useTranslation } from "react-i18next";
import { Pressable, Text, View } from "react-native";
import type { DayStat } from "@/diet/targets/calcDayStat";
import { weekdayName } from "@/reminders/reminderSubtitle";
import { useColors } from "@/ui/theme/theme";
import { useStableCallback } from "@/ui/useStableCallback";
import { dateFormat, toLocale } from "@/values/dates";
import { CALENDAR_COLORS, type CalendarColor, calendarColor } from "./calendarColor";
import { monthWeeks } from "./monthWeeks";

interface MonthGridProps {
  monthStart: string;
  selectedDate: string;
  /** Those whose food is known, of this month or another one. */
  days: readonly DayStat[];
  today: string;
  onSelectDate: (date: string) => void;
}

const WEEKDAYS = [1, 2, 3, 4, 5, 6, 7];
const fmtSpokenDay = dateFormat({ weekday: "long", day: "numeric", month: "long" });

export function MonthGrid(props: MonthGridProps) {
  const { monthStart, selectedDate, days, today } = props;
  const { i18n } = useTranslation();
  const locale = toLocale(i18n.language);
  const onPress = useStableCallback(props.onSelectDate);
  const colors = useMemo(() => new Map(days.map((day) => [day.date, calendarColor(day)])), [days]);
  return (
    <View>
      {/* Each day is spoken with its weekday. */}
      <View aria-hidden className="flex-row py-1">
        {WEEKDAYS.map((weekday) => (
          <Text key={weekday} numberOfLines={1} className="flex-1 text-center text-xs text-muted">
            {weekdayName(weekday, locale, "short")}
          </Text>
        ))}
      </View>
      {monthWeeks(monthStart).map((week, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the places stay, only their dates change.
        <View key={index} className="flex-row">
          {week.map((date, weekday) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: as above.
            <View key={weekday} className="aspect-square flex-1">
              {date && (
                <DayCell
                  date={date}
                  label={fmtSpokenDay(date, locale)}
                  color={colors.get(date) ?? null}
                  isSelected={date === selectedDate}
                  isToday={date === today}
                  isFuture={date > today}
                  onPress={onPress}
                />
              )}
            </View>
          ))}
        </View>
      ))}
    </View>
  );
}

interface DayCellProps {
  date: string;
  /** The date as it is spoken. */
  label: string;
  color: CalendarColor | null;
  isSelected: boolean;
  isToday: boolean;
  isFuture: boolean;
  onPress: (date: string) => void;
}

const DayCell = memo(function DayCell(cell: DayCellProps) {
  const { date, label, color, isSelected, isToday, isFuture, onPress } = cell;
  const { t } = useTranslation();
  const palette = useColors();
  const weight = isToday ? "font-bold" : color ? "font-semibold" : "";
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      aria-selected={isSelected}
      aria-valuetext={color ? t(CALENDAR_COLORS[color]) : undefined}
      disabled={isFuture}
      onPress={() => onPress(date)}
      className="flex-1 items-center justify-center active:opacity-60"
    >
      <View
        className={`h-[34px] w-[34px] items-center justify-center rounded-full ${isSelected ? "border-2 border-tint" : ""}`}
      >
        <Text
          maxFontSizeMultiplier={1.3}
          className={`text-sm ${isFuture ? "text-muted" : "text-foreground"} ${weight}`}
          style={color && { color: palette[color] }}
        >
          {Number(date.slice(-2))}
        </Text>
      </View>
    </Pressable>
  );
});
