import { useTranslation } from "react-i18next";
import { MetricRow } from "@/body/profile/MetricRow";
import { useToday } from "@/diet/day/useToday";
import type { DeficitPhaseRow } from "@/records/rows.types";
import { RowGroup } from "@/ui/lists/RowGroup";
import { daysBetweenISO, shiftDay } from "@/values/dates";
import { useDayLabels } from "./useDayLabels";

/** The phases of one cut, the newest first. */
export function DeficitTimeline({ rows }: { rows: readonly DeficitPhaseRow[] }) {
  const { t } = useTranslation();
  const today = useToday();
  const labelOf = useDayLabels();
  return (
    <RowGroup>
      {rows.map(({ id, kind, reason, kcal, start_date, end_date }) => {
        // The end is the first day after the phase.
        const end = end_date ?? shiftDay(today, 1);
        return (
          <MetricRow
            key={id}
            label={
              kind === "deficit"
                ? t("cutPhase.timelineDeficit", { kcal: kcal ?? "" })
                : t(`cutPhase.reason.${reason ?? "diet_break"}`)
            }
            subtitle={t("cutPhase.timelineRange", {
              start: labelOf(start_date),
              end: end_date ? labelOf(shiftDay(end_date, -1)) : t("cutPhase.timelineOngoing"),
            })}
            value={t("cutPhase.timelineDays", { count: daysBetweenISO(start_date, end) })}
          />
        );
      })}
    </RowGroup>
  );
}
