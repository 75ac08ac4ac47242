import CalendarPlus from "lucide-react-native/icons/calendar-plus";
import FlaskConical from "lucide-react-native/icons/flask-conical";
import { useTranslation } from "react-i18next";
import { type ActionSheetItem, ActionsSheet } from "@/ui/overlays/ActionsSheet";
import { AppAlert } from "@/ui/overlays/AppAlert";
import { useColors } from "@/ui/theme/theme";
import type { LogDish } from "./useLogDish";

interface LogDishSheetsProps {
  logDish: LogDish;
  isUpdate: boolean;
  isMoreOpen: boolean;
  setIsMoreOpen: (isOpen: boolean) => void;
  alertMsg: string | null;
  clearAlert: () => void;
}

/** Everything that opens over the screen on which a dish is logged. */
export function LogDishSheets(props: LogDishSheetsProps) {
  return (
    <>
      <MoreActionsSheet {...props} />
      <AppAlert
        visible={props.alertMsg !== null}
        message={props.alertMsg ?? ""}
        onClose={props.clearAlert}
      />
    </>
  );
}

function MoreActionsSheet({ logDish, isUpdate, isMoreOpen, setIsMoreOpen }: LogDishSheetsProps) {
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
      visible={isMoreOpen}
      title={t("logDish.moreActions")}
      actions={isUpdate ? [logAnew, simulate] : [simulate]}
      onClose={() => setIsMoreOpen(false)}
    />
  );
}
