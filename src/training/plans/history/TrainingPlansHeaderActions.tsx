import { useTranslation } from "react-i18next";
import { HeaderActionsRow } from "@/ui/header/HeaderActionsRow";
import { HeaderAddButton } from "@/ui/header/HeaderAddButton";
import { HelpButton } from "@/ui/help/HelpButton";

export function TrainingPlansHeaderActions() {
  const { t } = useTranslation();
  return (
    <HeaderActionsRow>
      <HelpButton sheetKey="trainingPlans" />
      <HeaderAddButton accessibilityLabel={t("trainings.history.add")} />
    </HeaderActionsRow>
  );
}
