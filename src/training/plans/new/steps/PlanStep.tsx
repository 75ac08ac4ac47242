import { useTranslation } from "react-i18next";
import { useToday } from "@/diet/day/useToday";
import { PLAN_SPORTS } from "@/records/planSports";
import { DateField } from "@/ui/forms/DateField";
import { SegmentedControl } from "@/ui/forms/SegmentedControl";
import { SwitchRow } from "@/ui/forms/SwitchRow";
import { RowGroup } from "@/ui/lists/RowGroup";
import { atLocalNoon } from "@/values/dates";
import { PLAN_LEVELS } from "../../planLevels";
import type { StartPlanForm } from "../useStartPlanForm";
import { StepError } from "./StepError";
import { StepSection } from "./StepSection";

const LEVEL_OPTIONS = PLAN_LEVELS.map(
  (value) => ({ value, labelKey: `trainings.new.level.${value}` }) as const,
);

/** How demanding the plan is, for which sports, and from when on. */
export function PlanStep({ form }: { form: StartPlanForm }) {
  const { t } = useTranslation();
  const { eventDate } = form.schedule;
  return (
    <>
      <StepSection label={t("trainings.new.levelLabel")}>
        <SegmentedControl options={LEVEL_OPTIONS} value={form.level} onChange={form.setLevel} />
      </StepSection>
      <StepSection label={t("trainings.new.sportsLabel")}>
        <RowGroup>
          {PLAN_SPORTS.map((sport) => (
            <SwitchRow
              key={sport}
              title={t(`trainings.plan.sport.${sport}`)}
              value={form.sports.includes(sport)}
              onValueChange={() => form.toggleSport(sport)}
              className="px-4 py-2"
            />
          ))}
        </RowGroup>
      </StepSection>
      <DateField
        label={t("trainings.new.startDateLabel")}
        value={form.startDate}
        onChange={form.setStartDate}
        minimumDate={atLocalNoon(useToday())}
        maximumDate={eventDate ? atLocalNoon(eventDate) : undefined}
      />
      <StepError error={form.stepError("plan")} />
    </>
  );
}
