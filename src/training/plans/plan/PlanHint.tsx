import { useState } from "react";
import { useTranslation } from "react-i18next";
import { HintSheet } from "@/ui/help/HintSheet";

/** Explains the plan as it was when the screen opened: to have ended it needs no explanation. */
export function PlanHint({ isEnded }: { isEnded: boolean }) {
  const { t } = useTranslation();
  const [wasEnded] = useState(isEnded);
  return wasEnded ? (
    <HintSheet
      hintId="planDetail"
      title={t("trainings.history.hint.title")}
      body={t("trainings.history.hint.body")}
    />
  ) : (
    <HintSheet
      hintId="trainingPlan"
      title={t("trainings.plan.hint.title")}
      body={t("trainings.plan.hint.body")}
    />
  );
}
