import { useTranslation } from "react-i18next";
import type { MealTags } from "@/food/tags/useMealTags";
import type { Reminder } from "@/records/reminder";
import { FormSheet } from "@/ui/forms/FormSheet";
import { startingAfresh } from "@/ui/overlays/startingAfresh";
import { CutNudgeFields } from "./CutNudgeFields";
import { ReminderFields } from "./ReminderFields";
import { useReminderEditor } from "./useReminderEditor";

interface AddReminderSheetProps {
  visible: boolean;
  /** The reminder to edit; null adds one. */
  reminder: Reminder | null;
  mealTags: MealTags;
  onClose: () => void;
  /** What was saved can't ring. */
  onLacksPermission: () => void;
}

export const AddReminderSheet = startingAfresh(function AddReminderSheet(
  props: AddReminderSheetProps,
) {
  const { visible, reminder, mealTags, onClose, onLacksPermission } = props;
  const { t } = useTranslation();
  const editor = useReminderEditor(reminder, mealTags, onClose, onLacksPermission);
  const { isBuiltIn, draft, problem, change, save, isSaving } = editor;
  return (
    <FormSheet
      visible={visible}
      title={t(reminder ? "notifications.editReminder" : "notifications.addReminder")}
      onClose={onClose}
      canSave={problem === null}
      onSave={save}
      isSaving={isSaving}
    >
      {isBuiltIn ? (
        <CutNudgeFields time={draft} onChange={change} />
      ) : (
        <ReminderFields draft={draft} problem={problem} onChange={change} mealTags={mealTags} />
      )}
    </FormSheet>
  );
});
