import { memo } from "react";
import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import type { MealTags } from "@/food/tags/useMealTags";
import { isCutNudgeReminder, type Reminder } from "@/records/reminder";
import { SectionHeader } from "@/ui/lists/SectionHeader";
import { ReminderRow, type ReminderRowActions } from "./ReminderRow";

interface ReminderListProps extends ReminderRowActions {
  reminders: readonly Reminder[];
  mealTags: MealTags;
}

/**
 * The built-in reminder has a section of its own. Rows with swipe actions take long to draw, so
 * none is drawn again when a sheet opens.
 */
export const ReminderList = memo(function ReminderList({
  reminders,
  mealTags,
  ...actions
}: ReminderListProps) {
  const { t } = useTranslation();
  if (reminders.length === 0) {
    return (
      <View className="grow items-center justify-center">
        <Text className="text-center text-muted">{t("notifications.remindersEmpty")}</Text>
      </View>
    );
  }

  const builtIn = reminders.filter(isCutNudgeReminder);
  const others = reminders.filter((reminder) => !isCutNudgeReminder(reminder));
  const renderRow = (reminder: Reminder) => (
    <ReminderRow
      key={reminder.id}
      reminder={reminder}
      tagName={tagName(mealTags, reminder.conditionTagId)}
      {...actions}
    />
  );
  return (
    <>
      {others.map(renderRow)}
      {builtIn.length > 0 && (
        <SectionHeader
          label={t("notifications.internalSection")}
          className={others.length > 0 ? "mb-2 mt-4" : "mb-2"}
        />
      )}
      {builtIn.map(renderRow)}
    </>
  );
});

/** Undefined for a tag that was deleted. What isn't loaded cannot be told deleted. */
function tagName({ tags, loading, error }: MealTags, tagId: string | null): string | undefined {
  const tag = tags.find(({ id }) => id === tagId);
  return tag?.name ?? (loading || error ? "…" : undefined);
}
