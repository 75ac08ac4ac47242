import { router } from "expo-router";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { useWindowDimensions, View } from "react-native";
import type { TrainingPlanRow } from "@/records/rows.types";
import { SegmentedControl } from "@/ui/forms/SegmentedControl";
import { FieldHelpSheet } from "@/ui/help/FieldHelpSheet";
import { MutedText } from "@/ui/MutedText";
import { useSheetOpening } from "@/ui/overlays/useSheetOpening";
import { ScreenBody } from "@/ui/screen/ScreenBody";
import type { TrainingPlanController } from "../controller/planController.types";
import { newestWeeksFirst, planFacts } from "../facts/planFacts";
import { planTargetName } from "../facts/planTargetName";
import { TrainingPlanFactsCard } from "../facts/TrainingPlanFactsCard";
import { planCta } from "../gates/nextWeekGates";
import type { PlanPosition } from "../periodization/planPosition";
import type { PullAfter } from "../week/usePullAfterWrite";
import { NextWeekNotes, useNextWeekNotes } from "./NextWeekNotes";
import { NextWeekSheet } from "./NextWeekSheet";
import { PlanHint } from "./PlanHint";
import { TrainingPlanBreakCard } from "./TrainingPlanBreakCard";
import { TrainingPlanGenerateFooter } from "./TrainingPlanGenerateFooter";
import { TrainingPlanOverviewCard } from "./TrainingPlanOverviewCard";
import { TrainingPlanWeekList } from "./TrainingPlanWeekList";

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

/** A plan and its weeks, and for a running one the way to the next. */
export function ShownPlan({ pullAfter, ...props }: PlanProps & { pullAfter: PullAfter }) {
  const { controller, plan } = props;
  const { weeks, busy, closing } = controller;
  const isEnded = plan.status === "ended";
  const [chosenTab, setTab] = useState<Tab | null>(null);
  const tab = chosenTab ?? (weeks.length > 0 || busy === "generate" ? "weeks" : "plan");
  const { visible, subject: isAfterBreak, open, close } = useSheetOpening(false);

  const notes = useNextWeekNotes(controller);
  // The card of a break that is over says itself why the next week has to wait.
  const isToldByCard = controller.breakHint?.ongoing === false && !controller.gateOpen;
  const isLow = useIsLowWindow() && !isEnded;
  const overview = <Overview {...props} />;
  return (
    <>
      <ScreenBody
        contentKey={tab}
        contentClassName="gap-3 px-5 pb-10 pt-3"
        saving={closing}
        top={
          <View className="gap-3 px-5 pb-1 pt-4">
            {!isLow && overview}
            <SegmentedControl options={TABS} value={tab} onChange={setTab} />
          </View>
        }
        footer={
          !isEnded && (
            <Footer controller={controller} pullAfter={pullAfter} onGenerate={() => open(false)} />
          )
        }
      >
        {tab === "weeks" ? (
          <Weeks {...props} notes={notes} />
        ) : (
          <>
            {isLow && overview}
            <TrainingPlanFactsCard plan={plan} facts={planFacts(weeks)} />
            {!isEnded && (
              <BreakCard controller={controller} notes={notes} onGenerate={() => open(true)} />
            )}
            <NextWeekNotes notes={isToldByCard ? notes.slice(1) : notes} />
          </>
        )}
      </ScreenBody>
      {!isEnded && (
        <>
          <NextWeekSheet
            controller={controller}
            plan={plan}
            visible={visible}
            isAfterBreak={isAfterBreak}
            onClose={close}
          />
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

/** Whether a running plan would have no room left for its weeks between what stands around them. */
function useIsLowWindow(): boolean {
  const { height, fontScale } = useWindowDimensions();
  return height / fontScale < LEAST_HEIGHT;
}

const LEAST_HEIGHT = 720;

function Overview({ controller, plan, position }: PlanProps) {
  const { t } = useTranslation();
  // The event may be gone.
  const target = planTargetName(plan, controller.event?.name ?? null);
  return (
    <TrainingPlanOverviewCard
      target={target || t("trainings.new.summaryNone")}
      week={position.week}
      totalWeeks={position.total}
      phase={position.phase}
      ended={plan.status === "ended"}
    />
  );
}

function Weeks({ controller, plan, position, notes }: PlanProps & { notes: readonly string[] }) {
  const { t } = useTranslation();
  const { weeks } = controller;
  const isEnded = plan.status === "ended";
  if (weeks.length === 0) {
    return (
      <MutedText className="py-6 text-center">
        {t(isEnded ? "trainings.history.noWeeks" : "trainings.plan.noWeeks")}
      </MutedText>
    );
  }
  return (
    <View>
      <TrainingPlanWeekList
        planId={plan.id}
        weeks={newestWeeksFirst(weeks)}
        currentWeek={!isEnded && position.started ? position.week : undefined}
        // However long the list is, this one is in sight.
        firstNote={<NextWeekNotes notes={notes.slice(0, 1)} />}
      />
      <NextWeekNotes notes={notes.slice(1)} />
    </View>
  );
}

interface GenerateProps {
  controller: TrainingPlanController;
  onGenerate: () => void;
}

function BreakCard({ controller, notes, onGenerate }: GenerateProps & { notes: string[] }) {
  const { breakHint, summaryGateOpen, nextWeekUnlock, busy, unwritten } = controller;
  if (!breakHint) return null;
  return (
    <TrainingPlanBreakCard
      recoveryBreak={breakHint}
      onGenerate={onGenerate}
      gateClosed={!summaryGateOpen}
      unlockDate={nextWeekUnlock}
      gateHint={notes[0]}
      busy={busy !== null}
      failedWrite={unwritten !== null}
    />
  );
}

function Footer({ controller, pullAfter, onGenerate }: GenerateProps & { pullAfter: PullAfter }) {
  const { busy, gateOpen, unwritten, generate } = controller;
  const cta = planCta({ generateEnabled: gateOpen, retryPending: unwritten !== null, busy });
  return (
    <TrainingPlanGenerateFooter
      cta={cta}
      showGateSwitch={controller.showGateSwitch}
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
