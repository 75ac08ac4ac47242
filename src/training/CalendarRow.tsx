import type { ReactNode } from "react";
import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import { RowCard } from "@/ui/lists/RowCard";
import { fmtFullDate, toLocale } from "@/values/dates";

interface CalendarRowProps {
  name: string;
  date: string;
  /** Beside the name, the most important first. What is not known is left out. */
  details: readonly (string | false | null)[];
  /** Stands before the name. */
  leading?: ReactNode;
  badges: ReactNode;
  onPress: () => void;
}

/**
 * The row of something dated, an event or a session. In a `SwipeableRow` it takes part in the swipe.
 */
export function CalendarRow({ name, date, details, leading, badges, onPress }: CalendarRowProps) {
  const { i18n } = useTranslation();
  return (
    <RowCard onPress={onPress}>
      <View className="flex-row items-center gap-2">
        {leading}
        <Text
          numberOfLines={1}
          className="flex-1 text-[15px] font-semibold leading-5 text-foreground"
        >
          {name}
        </Text>
        <Text className="text-xs text-muted">{fmtFullDate(date, toLocale(i18n.language))}</Text>
      </View>
      <View className="flex-row items-center gap-1.5">
        <Text numberOfLines={1} className="flex-1 text-xs text-muted">
          {details.filter(Boolean).join(" · ")}
        </Text>
        {badges}
      </View>
    </RowCard>
  );
}
