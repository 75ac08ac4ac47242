import { router } from "expo-router";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import type { TrainingPlanRow } from "@/records/rows.types";
import { useRouteParams } from "@/shell/useRouteParams";
import { SegmentedControl } from "@/ui/forms/SegmentedControl";
import { FieldHelpSheet } from "@/ui/help/FieldHelpSheet";
import { useSheetOpening } from "@/ui/overlays/useSheetOpening";
import { LoadError } from "@/ui/screen/LoadError";
import { ScreenBody } from "@/ui/screen/ScreenBody";
import type { PlanPosition } from "../calendar/planPosition";
import { newestWeeksFirst, planFacts } from "../facts/planFacts";
import { planTargetName } from "../facts/planTargetName";
import { TrainingPlanFactsCard } from "../facts/TrainingPlanFactsCard";
import { planCta } from "../gates/nextWeekGates";
import type { TrainingPlanController } from "../run/planController.types";
import { useTrainingPlan } from "../run/useTrainingPlan";
import { PlanOverlays } from "../week/PlanOverlays";
import { type PullAfter, usePullAfterWrite } from "../week/usePullAfterWrite";
import { NextWeekSheet } from "./NextWeekSheet";
import { NoPlan } from "./NoPlan";
import { PlanHint } from "./PlanHint";
import { TrainingPlanBreakCard } from "./TrainingPlanBreakCard";
import { TrainingPlanGenerateFooter } from "./TrainingPlanGenerateFooter";
import { TrainingPlanOverviewCard } from "./TrainingPlanOverviewCard";
import { TrainingPlanWeekList } from "./TrainingPlanWeekList";
import { usePlanHeader } from "./usePlanHeader";

/** The active training plan, or with an id in the link any other. */
export function TrainingPlanScreen() {
  const { planId = null } = useRouteParams();
  const controller = useTrainingPlan(planId);
  const { intervalsSync, pullAfter } = usePullAfterWrite();
  usePlanHeader(controller);

  const { loaded, failed, reload, plan, position } = controller;
  if (!loaded) return <ScreenBody>{failed && <LoadError onRetry={reload} />}</ScreenBody>;
  return (
    <>
      {plan && position ? (
        <ShownPlan {...{ controller, plan, position, pullAfter }} />
      ) : (
        <NoPlan isGone={planId !== null} />
      )}
      <PlanOverlays plan={controller} intervalsSync={intervalsSync} />
    </>
  );
}

interface PlanProps {
  controller: TrainingPlanController;
  plan: TrainingPlanRow;
  position: PlanPosition;
}

type Tab = "plan" | "weeks";

const TABS = [
  { value: "plan", labelKey: "trainings.plan.tabs.plan" },
  { value: "weeks", labelKey: "trainings.plan.tabs.weeks" },
] as const;

const HELP_FIELDS = ["workflow", "phase", "generate", "break", "weeks"];

function ShownPlan({ pullAfter, ...props }: PlanProps & { pullAfter: PullAfter }) {
  const { controller, plan, position } = props;
  const [chosenTab, setChosenTab] = useState<Tab | null>(null);
  const { visible, subject: isAfterBreak, open, close } = useSheetOpening(false);

  const isEnded = plan.status === "ended";
  const hasWeeks = controller.weeks.length > 0 || controller.busy === "generate";
  const tab = chosenTab ?? (hasWeeks ? "weeks" : "plan");
  return (
    <>
      <ScreenBody
        contentKey={tab}
        contentClassName="gap-4 px-5 pb-10 pt-3"
        saving={controller.closing}
        top={
          <View className="gap-3 px-5 pb-1 pt-4">
            <TrainingPlanOverviewCard
              target={planTargetName(plan, controller.event?.name ?? null)}
              week={position.week}
              totalWeeks={position.total}
              phase={position.phase}
              ended={isEnded}
            />
            <SegmentedControl options={TABS} value={tab} onChange={setChosenTab} />
          </View>
        }
        footer={
          !isEnded && <Footer {...{ controller, pullAfter }} onGenerate={() => open(false)} />
        }
      >
        {tab === "weeks" ? (
          <Weeks {...props} />
        ) : (
          <>
            <TrainingPlanFactsCard plan={plan} facts={planFacts(controller.weeks)} />
            {!isEnded && <BreakCard controller={controller} onGenerate={() => open(true)} />}
          </>
        )}
      </ScreenBody>
      {!isEnded && (
        <>
          <NextWeekSheet {...{ controller, plan, visible, isAfterBreak }} onClose={close} />
          <FieldHelpSheet
            sheetKey="trainingPlan"
            titleKey="trainings.plan.helpSheetTitle"
            i18nNamespacePrefix="trainings.plan"
            fieldKeys={HELP_FIELDS}
          />
        </>
      )}
      <PlanHint isEnded={isEnded} />
    </>
  );
}

function Weeks({ controller, plan, position }: PlanProps) {
  const { t } = useTranslation();
  const { weeks } = controller;
  const isEnded = plan.status === "ended";
  if (weeks.length === 0) {
    return (
      <Text className="py-6 text-center text-sm leading-5 text-muted">
        {t(isEnded ? "trainings.history.noWeeks" : "trainings.plan.noWeeks")}
      </Text>
    );
  }
  return (
    <TrainingPlanWeekList
      planId={plan.id}
      weeks={newestWeeksFirst(weeks)}
      currentWeek={!isEnded && position.started ? position.week : undefined}
    />
  );
}

interface GenerateProps {
  controller: TrainingPlanController;
  onGenerate: () => void;
}

function BreakCard({ controller, onGenerate }: GenerateProps) {
  const { breakHint, summaryGateOpen, nextWeekUnlock, busy, failedWrite } = controller;
  if (!breakHint) return null;
  return (
    <TrainingPlanBreakCard
      recoveryBreak={breakHint}
      onGenerate={onGenerate}
      gateClosed={!summaryGateOpen}
      unlockDate={nextWeekUnlock}
      busy={busy !== null}
      failedWrite={failedWrite}
    />
  );
}

function Footer({ controller, pullAfter, onGenerate }: GenerateProps & { pullAfter: PullAfter }) {
  const { busy, gateOpen, failedWrite, generate } = controller;
  const cta = planCta({ generateEnabled: gateOpen, retryPending: failedWrite, busy });
  return (
    <TrainingPlanGenerateFooter
      cta={cta}
      unlockDate={controller.nextWeekUnlock}
      showGateSwitch={controller.showGateSwitch}
      outdatedSummaryAt={controller.outdatedSummaryAt}
      withoutSummary={controller.withoutSummary}
      onWithoutSummaryChange={controller.setWithoutSummary}
      onGenerate={cta.main === "retry" ? () => pullAfter(generate()) : onGenerate}
      onBack={router.back}
      busy={busy !== null}
      notice={controller.notice}
      retryMessage={controller.retryable}
      hasWeeks={controller.weeks.length > 0}
    />
  );
}
