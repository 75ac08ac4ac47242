import { useTranslation } from "react-i18next";
import { Text } from "react-native";
import type { PlanFormError } from "../planFormErrors";

/** What is wrong with the step, if anything. */
export function StepError({ error }: { error: PlanFormError | null }) {
  const { t } = useTranslation();
  if (!error) return null;
  return (
    <Text accessibilityRole="alert" className="text-[13px] leading-[18px] text-danger">
      {t(`trainings.new.errors.${error}`)}
    </Text>
  );
}
