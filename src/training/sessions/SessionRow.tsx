import Check from "lucide-react-native/icons/check";
import RotateCcw from "lucide-react-native/icons/rotate-ccw";
import { useTranslation } from "react-i18next";
import type { EventRecord } from "@/records/eventRecord";
import { useCalendarSwipeActions } from "@/training/useCalendarSwipeActions";
import { SwipeableRow } from "@/ui/lists/SwipeableRow";
import { useColors } from "@/ui/theme/theme";
import { SessionRowBody } from "./SessionRowBody";
import { isSessionDone } from "./sessionDraft";

export interface SessionRowHandlers {
  onOpen: (session: EventRecord) => void;
  onEdit: (session: EventRecord) => void;
  onToggleDone: (session: EventRecord) => void;
  onDelete: (session: EventRecord) => void;
}

interface SessionRowProps extends SessionRowHandlers {
  session: EventRecord;
}

export function SessionRow({ session, onOpen, ...handlers }: SessionRowProps) {
  const { t } = useTranslation();
  const { swipeIcon, success, sub } = useColors();
  const { edit, remove } = useCalendarSwipeActions(session, {
    onEdit: () => handlers.onEdit(session),
    onDelete: () => handlers.onDelete(session),
  });
  const isDone = isSessionDone(session);
  const Icon = isDone ? RotateCcw : Check;
  const toggleDone = {
    key: "toggleDone",
    icon: <Icon size={20} color={swipeIcon} />,
    backgroundColor: isDone ? sub : success,
    accessibilityLabel: t(isDone ? "events.sessions.markUndone" : "events.sessions.markDone"),
    onPress: () => handlers.onToggleDone(session),
  };
  return (
    <SwipeableRow leftActions={[remove]} rightActions={[edit, toggleDone]}>
      <SessionRowBody session={session} onPress={() => onOpen(session)} />
    </SwipeableRow>
  );
}
