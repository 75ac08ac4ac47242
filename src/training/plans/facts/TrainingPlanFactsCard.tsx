import { useTranslation } from "react-i18next";
import type { TrainingPlanRow } from "@/records/rows.types";
import type { Fact } from "@/training/FactList";
import { fmtShortDate, toLocale } from "@/values/dates";
import { PLAN_LEVELS } from "../planLevels";
import { FactRows } from "./FactRows";
import { endedDate } from "./planDates";
import type { PlanFacts } from "./planFacts";

interface TrainingPlanFactsCardProps {
  plan: TrainingPlanRow;
  facts: PlanFacts;
}

export function TrainingPlanFactsCard({ plan, facts }: TrainingPlanFactsCardProps) {
  const { t, i18n } = useTranslation();
  const locale = toLocale(i18n.language);
  const dateText = (date: string | null) => date && fmtShortDate(date, locale);

  const { hours_per_week: hours, total_weeks: weeks } = plan;
  const level = PLAN_LEVELS.find((known) => known === plan.level);
  const rows: Fact[] = [
    [t("trainings.new.levelLabel"), level ? t(`trainings.new.level.${level}`) : plan.level],
    [
      t("trainings.new.hoursLabel"),
      hours && t("trainings.history.hoursValue", { hours: hours.toLocaleString(locale) }),
    ],
    [t("trainings.history.startDate"), dateText(plan.start_date)],
    [t("trainings.history.eventDate"), dateText(plan.event_date)],
    [t("trainings.history.endedOn"), dateText(endedDate(plan))],
    [
      t("trainings.history.length"),
      weeks ? t("trainings.history.weeksCount", { count: weeks }) : t("trainings.history.rolling"),
    ],
    [t("trainings.history.generated"), t("trainings.history.weeksCount", { count: facts.weeks })],
    [t("trainings.history.sessionsLabel"), facts.sessions.toLocaleString(locale)],
  ];
  return <FactRows rows={rows} />;
}
