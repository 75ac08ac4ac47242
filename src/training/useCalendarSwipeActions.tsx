import Pencil from "lucide-react-native/icons/pencil";
import Trash2 from "lucide-react-native/icons/trash-2";
import { useTranslation } from "react-i18next";
import type { EventRecord } from "@/records/eventRecord";
import type { SwipeAction } from "@/ui/lists/SwipeableRow";
import { useColors } from "@/ui/theme/theme";

interface Handlers {
  onEdit: () => void;
  onDelete: () => void;
}

/** What both kinds of rows of the calendar offer. */
export function useCalendarSwipeActions(
  { kind, source }: EventRecord,
  { onEdit, onDelete }: Handlers,
): Record<"edit" | "remove", SwipeAction> {
  const { t } = useTranslation();
  const { swipeIcon, swipeDanger, swipeInfo } = useColors();
  const icon = { size: 20, color: swipeIcon };
  const texts = kind === "session" ? "events.sessions" : "events";
  const isSynced = source === "intervals";
  return {
    edit: {
      key: "edit",
      icon: <Pencil {...icon} />,
      backgroundColor: swipeInfo,
      accessibilityLabel: t("common.edit"),
      onPress: onEdit,
    },
    remove: {
      key: "delete",
      icon: <Trash2 {...icon} />,
      backgroundColor: swipeDanger,
      accessibilityLabel: t("common.delete"),
      confirm: {
        title: t(isSynced ? `${texts}.deleteIntervalsTitle` : `${texts}.deleteTitle`),
        message: t(isSynced ? `${texts}.deleteIntervalsMessage` : `${texts}.deleteMessage`),
        confirmLabel: t("common.delete"),
      },
      onPress: onDelete,
    },
  };
}
