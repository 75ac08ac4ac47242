import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import type { ClockTime } from "@/values/dates";
import { formatReminderTime } from "./reminderSubtitle";
import { TimeField } from "./TimeField";

interface CutNudgeFieldsProps {
  time: ClockTime;
  onChange: (time: ClockTime) => void;
}

/** All that can be changed of the built-in reminder is its time. */
export function CutNudgeFields({ time, onChange }: CutNudgeFieldsProps) {
  const { t } = useTranslation();
  return (
    <View className="gap-4">
      <View className="gap-0.5">
        <Text className="text-[15px] leading-5 text-foreground">
          {t("notifications.internalTitle")}
        </Text>
        <Text className="text-xs text-muted">
          {t("notifications.internalRowSubtitle", {
            time: formatReminderTime(time.hour, time.minute),
          })}
        </Text>
      </View>
      <TimeField
        label={t("notifications.reminderTime")}
        hour={time.hour}
        minute={time.minute}
        onChange={(hour, minute) => onChange({ hour, minute })}
      />
    </View>
  );
}
