import { useTranslation } from "react-i18next";
import { FormActionBar } from "@/ui/forms/FormActionBar";
import { SwitchRow } from "@/ui/forms/SwitchRow";
import type { planCta } from "../gates/nextWeekGates";
import { FooterNotes } from "../week/FooterNotes";

interface TrainingPlanGenerateFooterProps {
  cta: ReturnType<typeof planCta>;
  showGateSwitch: boolean;
  withoutSummary: boolean;
  onWithoutSummaryChange: (withoutSummary: boolean) => void;
  onGenerate: () => void;
  onBack: () => void;
  busy: boolean;
  notice: readonly string[];
  retryMessage: string | null;
  hasWeeks: boolean;
}

/** The way to the next week. What stands in it is told by the `NextWeekNotes`. */
export function TrainingPlanGenerateFooter(props: TrainingPlanGenerateFooterProps) {
  const { t } = useTranslation();
  const { cta, hasWeeks } = props;
  const generateLabel = t(hasWeeks ? "trainings.plan.generate" : "trainings.plan.generateFirst");
  return (
    <>
      <FooterNotes retryMessage={props.retryMessage} notice={props.notice} />
      {props.showGateSwitch && (
        <SwitchRow
          title={t("trainings.plan.withoutSummary")}
          value={props.withoutSummary}
          onValueChange={props.onWithoutSummaryChange}
          disabled={props.busy}
          className="mb-2"
        />
      )}
      <FormActionBar
        mainLabel={cta.main === "retry" ? t("trainings.plan.retryWrite") : generateLabel}
        onMain={props.onGenerate}
        mainDisabled={cta.mainDisabled}
        onBack={props.onBack}
      />
    </>
  );
}
