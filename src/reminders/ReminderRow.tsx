import Pencil from "lucide-react-native/icons/pencil";
import Trash2 from "lucide-react-native/icons/trash-2";
import { useTranslation } from "react-i18next";
import type { Reminder } from "@/records/reminder";
import { type SwipeAction, SwipeableRow } from "@/ui/lists/SwipeableRow";
import { useColors } from "@/ui/theme/theme";
import { ReminderRowBody } from "./ReminderRowBody";

export interface ReminderRowActions {
  onToggle: (reminder: Reminder, enabled: boolean) => Promise<void>;
  onEdit: (reminder: Reminder) => void;
  onDelete: (reminder: Reminder) => void;
}

interface ReminderRowProps extends ReminderRowActions {
  reminder: Reminder;
  tagName?: string;
}

export function ReminderRow({ reminder, tagName, onToggle, onEdit, onDelete }: ReminderRowProps) {
  const { t } = useTranslation();
  const { swipeDanger, swipeInfo, swipeIcon } = useColors();
  const remove: SwipeAction = {
    key: "delete",
    icon: <Trash2 size={20} color={swipeIcon} />,
    backgroundColor: swipeDanger,
    accessibilityLabel: t("common.delete"),
    confirm: {
      title: t("notifications.deleteReminderTitle"),
      message: t("notifications.deleteReminderMessage"),
      confirmLabel: t("common.delete"),
    },
    onPress: () => onDelete(reminder),
  };
  const edit: SwipeAction = {
    key: "edit",
    icon: <Pencil size={20} color={swipeIcon} />,
    backgroundColor: swipeInfo,
    accessibilityLabel: t("common.edit"),
    onPress: () => onEdit(reminder),
  };

  return (
    <SwipeableRow
      // A training plan's reminder goes with its plan, and the built-in one always stays.
      leftActions={reminder.kind === null ? [remove] : []}
      rightActions={[edit]}
    >
      <ReminderRowBody
        reminder={reminder}
        tagName={tagName}
        onToggle={(enabled) => onToggle(reminder, enabled)}
      />
    </SwipeableRow>
  );
}
