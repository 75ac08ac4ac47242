import { useTranslation } from "react-i18next";
import { Text } from "react-native";
import { FormActionBar } from "@/ui/forms/FormActionBar";
import { SwitchRow } from "@/ui/forms/SwitchRow";
import { fmtShortDate, fmtShortDateTime, toLocale } from "@/values/dates";
import type { planCta } from "../gates/nextWeekGates";
import { FooterNotes } from "../week/FooterNotes";

interface TrainingPlanGenerateFooterProps {
  cta: ReturnType<typeof planCta>;
  /** The day from which the next week may be generated; null when it may be now. */
  unlockDate: string | null;
  showGateSwitch: boolean;
  /** When the last week was summarized, if that was too early. */
  outdatedSummaryAt: string | null;
  withoutSummary: boolean;
  onWithoutSummaryChange: (withoutSummary: boolean) => void;
  onGenerate: () => void;
  onBack: () => void;
  busy: boolean;
  notice: readonly string[];
  retryMessage: string | null;
  hasWeeks: boolean;
}

/** The way to the next week, and what stands in it. */
export function TrainingPlanGenerateFooter(props: TrainingPlanGenerateFooterProps) {
  const { t, i18n } = useTranslation();
  const { cta, unlockDate, showGateSwitch, notice, retryMessage, hasWeeks } = props;
  const generateLabel = t(hasWeeks ? "trainings.plan.generate" : "trainings.plan.generateFirst");
  return (
    <>
      <FooterNotes retryMessage={retryMessage} notice={notice}>
        {unlockDate && (
          <Text className={hintText}>
            {t("trainings.plan.unlockHint", {
              date: fmtShortDate(unlockDate, toLocale(i18n.language)),
            })}
          </Text>
        )}
        {showGateSwitch && <SummaryGate {...props} />}
      </FooterNotes>
      <FormActionBar
        mainLabel={cta.main === "retry" ? t("trainings.plan.retryWrite") : generateLabel}
        onMain={props.onGenerate}
        mainDisabled={cta.mainDisabled}
        onBack={props.onBack}
      />
    </>
  );
}

const hintText = "text-[13px] leading-[18px] text-muted";

function SummaryGate({
  outdatedSummaryAt,
  withoutSummary,
  onWithoutSummaryChange,
  busy,
}: TrainingPlanGenerateFooterProps) {
  const { t, i18n } = useTranslation();
  return (
    <>
      <Text className={hintText}>
        {outdatedSummaryAt
          ? t("trainings.plan.outdatedSummaryHint", {
              date: fmtShortDateTime(outdatedSummaryAt, toLocale(i18n.language)),
            })
          : t("trainings.plan.gateHint")}
      </Text>
      <SwitchRow
        title={t("trainings.plan.withoutSummary")}
        value={withoutSummary}
        onValueChange={onWithoutSummaryChange}
        disabled={busy}
        className=""
      />
    </>
  );
}
