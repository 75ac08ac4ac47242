import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import type { DayStat } from "@/diet/targets/calcDayStat";
import { MacroBar } from "@/ui/amounts/MacroBar";
import { Card } from "@/ui/lists/Card";
import { mixHex } from "@/ui/theme/palette";
import { useColors } from "@/ui/theme/theme";
import { dateFormat, toLocale } from "@/values/dates";
import { UNKNOWN } from "@/values/numbers";
import { bgColor } from "../colorStyles";
import { dimWhileLoading } from "../dimWhileLoading";
import { isLoggedDay } from "../isLoggedDay";
import { useNumberFormats } from "../useNumberFormats";

interface WeekDayRowsProps {
  days: readonly DayStat[];
  today: string;
}

export const WeekDayRows = dimWhileLoading(function WeekDayRows({ days, today }: WeekDayRowsProps) {
  return (
    <Card padding="none" className="overflow-hidden py-2">
      {days.map((day, index) => (
        // The bars move from one week to the next.
        // biome-ignore lint/suspicious/noArrayIndexKey: it is the day of the week.
        <DayRow key={index} day={day} isToday={day.date === today} />
      ))}
    </Card>
  );
});

const fmtWeekday = dateFormat({ weekday: "short" });
const fmtSpokenWeekday = dateFormat({ weekday: "long" });

function DayRow({ day, isToday }: { day: DayStat; isToday: boolean }) {
  const { t, i18n } = useTranslation();
  const { tabTint, danger, card, text, sub, divider } = useColors();
  const { plain } = useNumberFormats();
  const { date, kcal, target, isFuture } = day;
  const locale = toLocale(i18n.language);
  const weekday = fmtWeekday(date, locale);
  const spoken = [
    fmtSpokenWeekday(date, locale),
    isLoggedDay(day) && `${plain(kcal)} ${t("stats.unitKcal")}`,
    target === null ? t("today.noTarget") : t("stats.dailyTargetHint", { value: plain(target) }),
  ];
  return (
    <View
      accessible
      aria-label={spoken.filter(Boolean).join(", ")}
      className={`flex-row items-center gap-3 px-4 py-2 ${isFuture ? "opacity-[0.42]" : ""}`}
      style={isToday && bgColor(mixHex(tabTint, card, 0.12))}
    >
      <Text
        numberOfLines={1}
        adjustsFontSizeToFit
        className={`w-12 text-[13px] ${isToday ? "font-bold text-tint" : "text-foreground"}`}
      >
        {weekday}
      </Text>
      <View className="flex-1">
        <MacroBar
          hideLabelRow
          label={weekday}
          consumed={kcal}
          goal={target ?? undefined}
          fill={target ? kcal / target : 0}
          color={target !== null && kcal > target ? danger : tabTint}
          textColor={text}
          subColor={sub}
          trackColor={divider}
        />
      </View>
      <DayValue day={day} isToday={isToday} />
    </View>
  );
}

function DayValue({ day, isToday }: { day: DayStat; isToday: boolean }) {
  const { success, danger } = useColors();
  const { plain, signed } = useNumberFormats();
  const { kcal, target } = day;
  const className = "w-28 text-right text-[13px]";
  if (!isLoggedDay(day)) {
    return (
      <Text className={`${className} text-muted`}>
        {`${UNKNOWN} / ${target === null ? UNKNOWN : plain(target)}`}
      </Text>
    );
  }
  const difference = target === null || isToday ? null : kcal - target;
  return (
    <Text className={`${className} font-bold text-foreground`}>
      {plain(kcal)}
      {difference !== null && (
        <Text className="font-normal" style={{ color: difference > 0 ? danger : success }}>
          {` ${signed(difference)}`}
        </Text>
      )}
    </Text>
  );
}
