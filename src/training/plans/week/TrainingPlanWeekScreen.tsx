import { router, useNavigation } from "expo-router";
import { useCallback, useState } from "react";
import { useTranslation } from "react-i18next";
import type { TrainingPlanWeekRow } from "@/records/rows.types";
import { HeaderBackButton } from "@/ui/header/HeaderBackButton";
import { ScreenHeader } from "@/ui/header/ScreenHeader";
import { useHeaderMenu } from "@/ui/header/useHeaderMenu";
import { HelpButton } from "@/ui/help/HelpButton";
import { MutedText } from "@/ui/MutedText";
import { LoadError } from "@/ui/screen/LoadError";
import { ScreenBody } from "@/ui/screen/ScreenBody";
import { useRouteParams } from "@/ui/screen/useRouteParams";
import type { TrainingPlanController } from "../controller/planController.types";
import { useTrainingPlan } from "../controller/useTrainingPlan";
import { weekSummaryOf } from "../gates/summaryFreshness";
import { isWeekSynced } from "../gates/weekState";
import { storedWeekEnd } from "../periodization/planWeeks";
import { parseStoredSessions } from "../stored/storedWeek";
import { PlanOverlays } from "./PlanOverlays";
import { TrainingPlanWeekDetail } from "./TrainingPlanWeekDetail";
import { TrainingPlanWeekFooter } from "./TrainingPlanWeekFooter";
import { usePullAfterWrite } from "./usePullAfterWrite";
import { useWeekSync } from "./useWeekSync";
import { type WeekSheet, WeekSheets } from "./WeekSheets";

/** One week of a training plan, and what can be done with it while it is the latest. */
export function TrainingPlanWeekScreen() {
  const { planId = null, weekId } = useRouteParams();
  const plan = useTrainingPlan(planId);
  const { intervalsSync, pullAfter } = usePullAfterWrite(plan.retryable);
  const week = plan.weeks.find(({ id }) => id === weekId) ?? null;
  const sync = useWeekSync(plan, week, pullAfter);
  const [openSheet, setOpenSheet] = useState<WeekSheet | null>(null);

  const isEditable = week !== null && week.id === plan.latest?.id && plan.plan?.status === "active";
  useWeekHeader(useTitle(plan, week), isEditable);

  if (!plan.loaded) {
    return <ScreenBody>{plan.failed && <LoadError onRetry={plan.reload} />}</ScreenBody>;
  }
  const isUnwritten = week !== null && week.id === plan.unwritten?.id;
  const actions = isEditable && {
    hasSummary: plan.summary !== null,
    onSummarize: () => setOpenSheet("summary"),
    onRetry: isUnwritten ? () => pullAfter(plan.generate()) : undefined,
    onRegenerate:
      !isUnwritten && plan.canRegenerate(week) ? () => setOpenSheet("regenerate") : undefined,
  };
  return (
    <>
      {week ? (
        <ScreenBody
          footer={
            <TrainingPlanWeekFooter
              actions={actions || undefined}
              sync={sync}
              busy={plan.busy}
              notice={plan.notice}
              retryMessage={plan.retryable}
              onBack={router.back}
            />
          }
        >
          <TrainingPlanWeekDetail
            phase={week.phase}
            weekStart={week.week_start}
            weekEnd={storedWeekEnd(week)}
            stored={parseStoredSessions(week.sessions_json)}
            summary={weekSummaryOf(week)}
            synced={isWeekSynced(week)}
          />
        </ScreenBody>
      ) : (
        <WeekNotFound />
      )}
      {isEditable && (
        <WeekSheets
          plan={plan}
          week={week}
          pullAfter={pullAfter}
          open={openSheet}
          onClose={() => setOpenSheet(null)}
        />
      )}
      <PlanOverlays plan={plan} intervalsSync={intervalsSync} />
    </>
  );
}

function WeekNotFound() {
  const { t } = useTranslation();
  return (
    <ScreenBody scroll={false} contentClassName="items-center justify-center p-5">
      <MutedText className="text-center">{t("trainings.plan.weekNotFound")}</MutedText>
    </ScreenBody>
  );
}

/** None until the week has been looked up: it would change before the user's eyes. */
function useTitle(
  { loaded, failed }: TrainingPlanController,
  week: TrainingPlanWeekRow | null,
): string {
  const { t } = useTranslation();
  if (!loaded && !failed) return "";
  return week
    ? t("trainings.plan.weekTitle", { week: week.week_index })
    : t("trainings.plan.title");
}

function useWeekHeader(title: string, hasHelp: boolean) {
  const header = useCallback(
    () => (
      <ScreenHeader
        title={title}
        left={<HeaderBackButton />}
        right={hasHelp && <HelpButton sheetKey="trainingPlanWeek" />}
      />
    ),
    [title, hasHelp],
  );
  useHeaderMenu(useNavigation(), () => ({ header }));
}
