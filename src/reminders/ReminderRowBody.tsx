import type { TFunction } from "i18next";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { ActivityIndicator, Text, View } from "react-native";
import { isCutNudgeReminder, type Reminder } from "@/records/reminder";
import { AccentSwitch } from "@/ui/forms/AccentSwitch";
import { RowCard } from "@/ui/lists/RowCard";
import { useColors } from "@/ui/theme/theme";
import { toLocale } from "@/values/dates";
import { formatReminderTime, reminderSubtitle } from "./reminderSubtitle";

interface ReminderRowBodyProps {
  reminder: Reminder;
  /** The tag that it waits for, unless that was deleted. */
  tagName?: string;
  onToggle: (enabled: boolean) => Promise<void>;
}

export function ReminderRowBody({ reminder, tagName, onToggle }: ReminderRowBodyProps) {
  const { t, i18n } = useTranslation();
  const { tabTint } = useColors();
  /** What the switch shows while its change runs. */
  const [requested, setRequested] = useState<boolean | null>(null);
  const isBusy = requested !== null;
  const isBuiltIn = isCutNudgeReminder(reminder);
  const title = isBuiltIn ? t("notifications.internalTitle") : reminder.label;

  // Only what the user wrote may be cut off.
  const maxLines = isBuiltIn ? undefined : 1;

  const handleToggle = async (enabled: boolean) => {
    setRequested(enabled);
    try {
      await onToggle(enabled);
    } catch (error) {
      console.warn("Failed to toggle reminder", error);
    }
    setRequested(null);
  };

  return (
    <RowCard>
      <View className="flex-row items-center gap-2">
        <View className="flex-1 gap-0.5">
          <Text numberOfLines={maxLines} className="text-[15px] leading-5 text-foreground">
            {title}
          </Text>
          <Text numberOfLines={maxLines} className="text-xs text-muted">
            {subtitle(reminder, tagName, { locale: toLocale(i18n.language), t })}
          </Text>
        </View>
        <View className="h-5 w-5">
          {isBusy && <ActivityIndicator size="small" color={tabTint} />}
        </View>
        <AccentSwitch
          value={requested ?? reminder.enabled}
          onValueChange={handleToggle}
          disabled={isBusy}
          accessibilityLabel={title}
          accessibilityState={{ busy: isBusy }}
        />
      </View>
    </RowCard>
  );
}

function subtitle(
  reminder: Reminder,
  tagName: string | undefined,
  language: { locale: string; t: TFunction },
): string {
  const { t } = language;
  const { hour, minute, conditionTagId } = reminder;
  if (isCutNudgeReminder(reminder)) {
    return t("notifications.internalRowSubtitle", { time: formatReminderTime(hour, minute) });
  }
  if (conditionTagId !== null) {
    const tag = tagName ?? t("notifications.conditionalTagMissing");
    return t("notifications.conditionalRowSubtitle", { tag });
  }
  return reminderSubtitle(reminder, language);
}
