import { router } from "expo-router";
import { Fragment, type ReactNode } from "react";
import { View } from "react-native";
import type { TrainingPlanWeekRow } from "@/records/rows.types";
import { buildRoute } from "@/values/buildRoute";
import { summaryFreshness, weekSummaryOf } from "../gates/summaryFreshness";
import { hasFailedWrite, isWeekSynced } from "../gates/weekState";
import { storedWeekEnd } from "../periodization/planWeeks";
import { TrainingPlanWeekCard } from "./TrainingPlanWeekCard";

interface TrainingPlanWeekListProps {
  planId: string;
  /** As they are shown. */
  weeks: readonly TrainingPlanWeekRow[];
  /** The index of the week in which the plan stands. */
  currentWeek?: number;
  /** Stands under the first week. */
  firstNote?: ReactNode;
}

export function TrainingPlanWeekList(props: TrainingPlanWeekListProps) {
  const { planId, weeks, currentWeek, firstNote } = props;
  const open = (weekId: string) =>
    router.push(buildRoute("/training-plan-week", { planId, weekId }));
  return (
    <View>
      {weeks.map((week, index) => {
        const freshness = summaryFreshness(weekSummaryOf(week), storedWeekEnd(week));
        return (
          <Fragment key={week.id}>
            <TrainingPlanWeekCard
              weekIndex={week.week_index}
              phase={week.phase}
              weekStart={week.week_start}
              current={week.week_index === currentWeek}
              hasSummary={freshness !== "none"}
              summaryOutdated={freshness === "outdated"}
              synced={isWeekSynced(week)}
              writeFailed={hasFailedWrite(week)}
              onPress={() => open(week.id)}
            />
            {index === 0 && firstNote}
          </Fragment>
        );
      })}
    </View>
  );
}
