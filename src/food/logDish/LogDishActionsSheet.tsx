import CalendarPlus from "lucide-react-native/icons/calendar-plus";
import FlaskConical from "lucide-react-native/icons/flask-conical";
import { useTranslation } from "react-i18next";
import { type ActionSheetItem, ActionsSheet } from "@/ui/overlays/ActionsSheet";
import { useColors } from "@/ui/theme/theme";
import type { LogDish } from "./useLogDish";

interface LogDishActionsSheetProps {
  visible: boolean;
  onClose: () => void;
  logDish: LogDish;
  /** The main button changes an entry, so a new one is among the other actions. */
  isUpdate: boolean;
}

/** What else can be done with the dish than what the main button does. */
export function LogDishActionsSheet(props: LogDishActionsSheetProps) {
  const { visible, onClose, logDish, isUpdate } = props;
  const { t } = useTranslation();
  const { tabTint, simulation } = useColors();
  const logAnew: ActionSheetItem = {
    label: t("entryDetail.addToLog"),
    icon: <CalendarPlus size={20} color={tabTint} />,
    onPress: logDish.log,
  };
  const simulate: ActionSheetItem = {
    label: t("simulation.addToSimulation"),
    icon: <FlaskConical size={20} color={simulation} />,
    onPress: logDish.addToSimulation,
  };
  return (
    <ActionsSheet
      visible={visible}
      title={t("logDish.moreActions")}
      actions={isUpdate ? [logAnew, simulate] : [simulate]}
      onClose={onClose}
    />
  );
}
