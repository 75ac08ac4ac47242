import { useTranslation } from "react-i18next";
import { ErrorText } from "@/ui/ErrorText";
import type { PlanFormError } from "../planFormErrors";

/** What is wrong with the step, if anything. */
export function StepError({ error }: { error: PlanFormError | null }) {
  const { t } = useTranslation();
  if (!error) return null;
  return <ErrorText>{t(`trainings.new.errors.${error}`)}</ErrorText>;
}
