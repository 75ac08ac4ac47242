import { router } from "expo-router";
import { useTranslation } from "react-i18next";
import { StepPage } from "@/food/editors/steps/StepPage";
import { FormActionBar } from "@/ui/forms/FormActionBar";
import { StepProgress } from "@/ui/forms/StepProgress";
import { useStayWhileSaving } from "@/ui/forms/useStayWhileSaving";
import { FieldHelpSheet } from "@/ui/help/FieldHelpSheet";
import { AppAlert } from "@/ui/overlays/AppAlert";
import { DoubleTapShield } from "@/ui/overlays/TouchShield";
import { ScreenBody } from "@/ui/screen/ScreenBody";
import { SectionLoading } from "@/ui/screen/SectionLoading";
import { PLAN_WIZARD_STEPS } from "./planFormErrors";
import { AttachmentsStep } from "./steps/AttachmentsStep";
import { AvailabilityStep } from "./steps/AvailabilityStep";
import { PlanStep } from "./steps/PlanStep";
import { SummaryStep } from "./steps/SummaryStep";
import { TargetStep } from "./steps/TargetStep";
import { usePlanWizard } from "./usePlanWizard";
import { useStartPlanForm } from "./useStartPlanForm";

const STEPS = {
  target: { Body: TargetStep, nameKey: "trainings.new.targetLabel" },
  plan: { Body: PlanStep, nameKey: "trainings.new.levelLabel" },
  availability: { Body: AvailabilityStep, nameKey: "trainings.new.availabilityTitle" },
  attachments: { Body: AttachmentsStep, nameKey: "trainings.new.attachmentsLabel" },
  summary: { Body: SummaryStep, nameKey: "trainings.new.summaryLabel" },
} as const;

const HELP_FIELDS = [
  "afterCreate",
  "target",
  "level",
  "sports",
  "startDate",
  "hours",
  "availability",
  "attachments",
];

/** Leads to a new training plan: what for, how, when, and with which files. */
export function TrainingPlanNewScreen() {
  const { t } = useTranslation();
  const form = useStartPlanForm();
  const { position, step, direction, reachable, goTo } = usePlanWizard(form.isStepValid);
  const { Body } = STEPS[step];
  const isFirst = position === 1;
  const isLast = step === "summary";
  useStayWhileSaving(form.starting);

  return (
    <>
      <ScreenBody
        scroll={false}
        clipContent
        contentClassName=""
        saving={form.starting}
        top={
          <StepProgress
            steps={PLAN_WIZARD_STEPS.map((name) => t(STEPS[name].nameKey))}
            current={position}
            maxReachable={reachable}
            onStepPress={goTo}
            className="px-5 pt-4"
          />
        }
        footer={
          <FormActionBar
            onBack={isFirst ? () => router.back() : () => goTo(position - 1)}
            backAccessibilityLabel={t(isFirst ? "common.cancel" : "common.back")}
            mainLabel={t(isLast ? "trainings.new.start" : "common.next")}
            onMain={isLast ? form.start : () => goTo(position + 1)}
            mainLoading={form.starting}
            // A file that is still being copied would miss the plan.
            mainDisabled={!form.isStepValid(step) || form.picking}
          />
        }
        footerFollowsKeyboard
      >
        <StepPage key={step} direction={direction}>
          {form.eventsLoaded ? <Body form={form} /> : <SectionLoading />}
        </StepPage>
      </ScreenBody>
      {/* A file that is removed brings the next one under the finger. */}
      <DoubleTapShield scene={`${step} ${form.attachments.length}`} />
      <FieldHelpSheet
        sheetKey="trainingPlanNew"
        titleKey="trainings.new.helpSheetTitle"
        i18nNamespacePrefix="trainings.new"
        fieldKeys={HELP_FIELDS}
      />
      <AppAlert {...form.alert} onClose={form.clearAlert} />
    </>
  );
}
