import { router } from "expo-router";
import { useTranslation } from "react-i18next";
import { View } from "react-native";
import { useMealTags } from "@/food/tags/useMealTags";
import type { Reminder } from "@/records/reminder";
import { ErrorText } from "@/ui/ErrorText";
import { FormActionBar } from "@/ui/forms/FormActionBar";
import { FieldHelpSheet } from "@/ui/help/FieldHelpSheet";
import { useSheetOpening } from "@/ui/overlays/useSheetOpening";
import { LoadError } from "@/ui/screen/LoadError";
import { ScreenBody } from "@/ui/screen/ScreenBody";
import { SectionLoading } from "@/ui/screen/SectionLoading";
import { AddReminderSheet } from "./AddReminderSheet";
import { ReminderList } from "./ReminderList";
import { useReminders } from "./useReminders";

const HELP_FIELDS = [
  "reminderLabel",
  "fixedTime",
  "repeatDays",
  "oneOff",
  "hourly",
  "conditional",
  "internal",
  "manage",
  "center",
  "permission",
];

export function RemindersScreen() {
  const { t } = useTranslation();
  const mealTags = useMealTags();
  const { status, reminders, lacksPermission, onLacksPermission, load, toggle, remove } =
    useReminders();
  const editor = useSheetOpening<Reminder | null>(null);

  return (
    <>
      <ScreenBody
        contentClassName="grow p-5"
        top={lacksPermission && <PermissionNudge />}
        footer={
          <FormActionBar
            mainLabel={t("notifications.addReminder")}
            onMain={() => editor.open(null)}
            onBack={() => router.back()}
          />
        }
      >
        {status === "loading" && <SectionLoading />}
        {status === "failed" && <LoadError onRetry={load} />}
        {status === "loaded" && (
          <ReminderList
            reminders={reminders}
            mealTags={mealTags}
            onToggle={toggle}
            onEdit={editor.open}
            onDelete={remove}
          />
        )}
      </ScreenBody>
      <AddReminderSheet
        visible={editor.visible}
        reminder={editor.subject}
        mealTags={mealTags}
        onClose={editor.close}
        onLacksPermission={onLacksPermission}
      />
      <FieldHelpSheet
        sheetKey="reminders"
        titleKey="notifications.helpSheetTitle"
        intro={t("notifications.helpIntro")}
        i18nNamespacePrefix="notifications"
        fieldKeys={HELP_FIELDS}
      />
    </>
  );
}

function PermissionNudge() {
  const { t } = useTranslation();
  return (
    <View className="px-5 pt-4">
      <ErrorText>{t("notifications.remindersPermissionNudge")}</ErrorText>
    </View>
  );
}
