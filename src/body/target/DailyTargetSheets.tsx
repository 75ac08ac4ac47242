import { useTranslation } from "react-i18next";
import { FieldHelpSheet } from "@/ui/help/FieldHelpSheet";
import { AppAlert } from "@/ui/overlays/AppAlert";

interface DailyTargetSheetsProps {
  alertMsg: string | null;
  clearAlert: () => void;
}

/** What the form for a day's target shows over itself. */
export function DailyTargetSheets({ alertMsg, clearAlert }: DailyTargetSheetsProps) {
  const { t } = useTranslation();
  return (
    <>
      <FieldHelpSheet
        sheetKey="dailyTarget"
        titleKey="dailyTarget.helpSheetTitle"
        i18nNamespacePrefix="dailyTarget"
        intro={t("dailyTarget.helpIntro")}
        fieldKeys={["totalCalories", "macroSplit", "protein", "carbs", "fat", "fiber"]}
      />
      <AppAlert message={alertMsg} onClose={clearAlert} />
    </>
  );
}
