import { router } from "expo-router";
import { useCallback, useState } from "react";
import { useTranslation } from "react-i18next";
import { useDatabase } from "@/db/live/DatabaseProvider";
import { useLiveRead } from "@/db/live/useLiveRead";
import { listUpcomingEvents } from "@/db/tables/events";
import { listPlans } from "@/db/tables/trainingPlans";
import { useToday } from "@/diet/day/useToday";
import type { Database } from "@/platform/database/database.types";
import type { EventRecord } from "@/records/eventRecord";
import { useIntervalsConnection } from "@/training/intervals/useIntervalsConnection";
import { useSaveGuard } from "@/ui/forms/useSaveGuard";
import { useAppAlert } from "@/ui/overlays/useAppAlert";
import { useHeld } from "@/ui/useHeld";
import { buildRoute } from "@/values/buildRoute";
import { planTargetName } from "../facts/planTargetName";
import { endedPlansToWipe } from "../lifecycle/trimEndedPlans";
import { listBEvents } from "../periodization/listBEvents";
import { buildNewTrainingPlan } from "./buildNewTrainingPlan";
import { chosenEvent, type PlanWizardStep, planStepError } from "./planFormErrors";
import { eligibleEvents, resolvePlanSchedule } from "./planFormValues";
import { startTrainingPlan } from "./startTrainingPlan";
import { CUSTOM_TARGET_VALUE, usePlanDraft } from "./usePlanDraft";
import { usePlanFiles } from "./usePlanFiles";

/** Everything behind the screen that starts a training plan. */
export function useStartPlanForm() {
  const { t } = useTranslation();
  const db = useDatabase();
  const today = useToday();
  const { credentials } = useIntervalsConnection();
  const { alert, showAlert, clearAlert } = useAppAlert();
  // The files lie in the plan's folder before there is a plan.
  const [planId] = useState(newTrainingPlanId);

  const { events, ...eventsRead } = useEligibleEvents(today);
  const { values, change, selectTarget, toggleSport } = usePlanDraft(events, today);
  const { keepFiles, ...files } = usePlanFiles(planId, showAlert);

  const offered = events ?? NO_EVENTS;
  const selectedEvent = chosenEvent(values, offered);
  const schedule = resolvePlanSchedule(values.startDate, selectedEvent);
  const stepError = (step: PlanWizardStep) => planStepError(step, values, offered, today);

  const { save: start, isSaving: starting } = useSaveGuard(async () => {
    const { attachments } = files;
    const context = { id: planId, today, events: offered, attachments };
    const built = buildNewTrainingPlan(values, context);
    if (!built.ok) {
      showAlert(t(`trainings.new.errors.${built.error}`));
      return false;
    }
    const { plan } = built;
    const target = planTargetName(plan, selectedEvent?.name ?? null);
    // From here on the form may go: its files belong to the plan until that has failed.
    keepFiles(true);
    const error = await startTrainingPlan(db, { plan, target, credentials });
    // The plan's screen may lie below this one, still with the plan before.
    if (!error) return () => router.dismissTo(buildRoute("/training-plan", { planId }));
    keepFiles(false);
    showAlert(t(`trainings.new.errors.${error}`));
    return false;
  });

  return {
    ...values,
    ...files,
    ...eventsRead,
    events: offered,
    eventsLoaded: events !== undefined,
    selectedEvent,
    targetValue: values.targetKind === "event" ? values.eventId : CUSTOM_TARGET_VALUE,
    selectTarget,
    setTargetText: (targetText: string) => change({ targetText }),
    setLevel: (level: typeof values.level) => change({ level }),
    setHoursText: (hoursText: string) => change({ hoursText }),
    toggleSport,
    setStartDate: (pickedStart: string) => change({ pickedStart }),
    setAvailabilityNote: (availabilityNote: string) => change({ availabilityNote }),
    bEvents: listBEvents(offered, schedule.startDate, schedule.eventDate, values.eventId),
    schedule,
    stepError,
    isStepValid: (step: PlanWizardStep) => stepError(step) === null,
    // The start itself deletes the plan that this is about.
    willWipeOldest: useHeld(useWillWipeOldest(), starting),
    start,
    starting,
    alert,
    clearAlert,
  };
}

export type StartPlanForm = ReturnType<typeof useStartPlanForm>;

const NO_EVENTS: readonly EventRecord[] = [];

type TrainingPlanId = `plan-${number}-${string}`;

function newTrainingPlanId(): TrainingPlanId {
  const random = Math.random().toString(36).slice(2, 8).padEnd(6, "0");
  return `plan-${Date.now()}-${random}`;
}

/** Undefined until they are loaded. When that fails, the user can still train for a goal in words. */
function useEligibleEvents(today: string) {
  const { value, status, reload } = useLiveRead(
    useCallback(
      async (db: Database) => eligibleEvents(await listUpcomingEvents(db, today), today),
      [today],
    ),
  );
  const eventsFailed = status === "failed" && !value;
  return {
    events: value ?? (eventsFailed ? NO_EVENTS : undefined),
    eventsFailed,
    reloadEvents: reload,
  };
}

function useWillWipeOldest(): boolean {
  const { value: plans = [] } = useLiveRead(listPlans);
  return endedPlansToWipe(plans).length > 0;
}
