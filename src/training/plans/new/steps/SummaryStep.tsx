import { useTranslation } from "react-i18next";
import { localNumber } from "@/i18n/localNumber";
import { PLAN_SPORTS } from "@/records/planSports";
import type { Fact } from "@/training/FactList";
import { MutedText } from "@/ui/MutedText";
import { fmtShortDate, toLocale } from "@/values/dates";
import { FactRows } from "../../facts/FactRows";
import { MAX_ENDED_PLANS } from "../../lifecycle/trimEndedPlans";
import type { StartPlanForm } from "../useStartPlanForm";
import { eventLabel } from "./eventLabel";
import { StepSection } from "./StepSection";

/** All answers, before the plan is made of them. */
export function SummaryStep({ form }: { form: StartPlanForm }) {
  const { t } = useTranslation();
  return (
    <>
      <StepSection label={t("trainings.new.summaryLabel")}>
        <FactRows rows={useSummaryRows(form)} />
      </StepSection>
      <MutedText>{t("trainings.new.progressiveNote")}</MutedText>
      {form.willWipeOldest && (
        <MutedText>{t("trainings.new.oldestWipeNote", { max: MAX_ENDED_PLANS })}</MutedText>
      )}
    </>
  );
}

function useSummaryRows(form: StartPlanForm): Fact[] {
  const { t, i18n } = useTranslation();
  const locale = toLocale(i18n.language);
  const { selectedEvent, bEvents, attachments } = form;
  const { startDate, totalWeeks } = form.schedule;
  const hours = form.hoursText.trim();
  const sports = PLAN_SPORTS.filter((sport) => form.sports.includes(sport));

  const bEventLines = bEvents.map((event) => eventLabel(event, locale)).join("\n");
  // What is null is left out, an empty text is told as "not set".
  const rows: [label: string, value: string | null][] = [
    [
      t("trainings.new.targetLabel"),
      selectedEvent ? eventLabel(selectedEvent, locale) : form.targetText.trim(),
    ],
    [t("trainings.new.levelLabel"), t(`trainings.new.level.${form.level}`)],
    [
      t("trainings.new.summarySports"),
      sports.map((sport) => t(`trainings.plan.sport.${sport}`)).join(", "),
    ],
    [t("trainings.history.startDate"), fmtShortDate(startDate, locale)],
    [
      t("trainings.history.length"),
      totalWeeks
        ? t("trainings.history.weeksCount", { count: totalWeeks })
        : t("trainings.history.rolling"),
    ],
    [t("trainings.new.summaryBEvents"), bEventLines || null],
    [
      t("trainings.new.hoursLabel"),
      hours && t("trainings.history.hoursValue", { hours: localNumber(hours) }),
    ],
    [t("trainings.new.availabilityLabel"), form.availabilityNote.trim()],
    [
      t("trainings.new.attachmentsLabel"),
      attachments.length > 0
        ? t("trainings.new.summaryAttachments", { count: attachments.length })
        : "",
    ],
  ];
  return rows.map(([label, value]) => [
    label,
    value === "" ? t("trainings.new.summaryNone") : value,
  ]);
}
