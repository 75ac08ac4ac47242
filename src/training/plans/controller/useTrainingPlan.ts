import { useEffect, useMemo, useState } from "react";
import { useTranslation } from "react-i18next";
import { useDatabase } from "@/db/live/DatabaseProvider";
import { useLiveRead } from "@/db/live/useLiveRead";
import { useToday } from "@/diet/day/useToday";
import { useProfile } from "@/diet/profile/useProfile";
import { logFailure } from "@/platform/logFailure";
import type { TrainingPlanWeekRow } from "@/records/rows.types";
import { useIntervalsConnection } from "@/training/intervals/useIntervalsConnection";
import { useRunGuard } from "@/ui/forms/useRunGuard";
import { confirm } from "@/ui/overlays/confirm";
import { useAppAlert } from "@/ui/overlays/useAppAlert";
import { useHeld } from "@/ui/useHeld";
import { I18N, TrainingGenerateError } from "../coach/TrainingGenerateError";
import { planReferenceDate } from "../facts/planDates";
import {
  canGenerateNext,
  latestWeek,
  needsSummaryGate,
  nextWeekUnlockDate,
  weekToWrite,
} from "../gates/nextWeekGates";
import { latestSummaryFreshness, weekSummaryOf } from "../gates/summaryFreshness";
import { createEmptyWeek } from "../generation/createEmptyWeek";
import {
  type GeneratedWeek,
  type GenerateOptions,
  generateNextWeek,
} from "../generation/generateNextWeek";
import { regenerateMode } from "../generation/regenerateMode";
import { clearWeekFromIntervals } from "../intervals/clearWeekFromIntervals";
import { syncWeekToIntervals } from "../intervals/syncWeekToIntervals";
import { followPlanEvent } from "../lifecycle/followPlanEvent";
import { ensureTrainingPlanReminder } from "../lifecycle/planReminder";
import { planPosition } from "../periodization/planPosition";
import { storedWeekEnd } from "../periodization/planWeeks";
import { breakFromProfile, returnFromBreakHint } from "../periodization/trainingBreak";
import { parseStoredSessions } from "../stored/storedWeek";
import { summarizeWeek } from "../summary/summarizeWeek";
import { planReader } from "./fetchPlanState";
import type { PlanState, TrainingPlanController } from "./planController.types";
import { useEndPlan } from "./useEndPlan";
import { usePlanRun } from "./usePlanRun";
import { useTrainingRunStore } from "./useTrainingRunStore";

const NO_PLAN: PlanState = { plan: null, weeks: [], event: null };

/**
 * The plan with this id, or the active one without an id:
 *
 *     const plan = useTrainingPlan(planId);
 *     if (plan.failed) return <LoadError onRetry={plan.reload} />;
 *     if (!plan.loaded) return <SectionLoading />;
 */
export function useTrainingPlan(planId: string | null = null): TrainingPlanController {
  const { t } = useTranslation();
  const db = useDatabase();
  const { status, value, reload } = useLiveRead(useMemo(() => planReader(planId), [planId]));
  const { run: closePlan, isSaving: closing } = useRunGuard();
  const state = useHeld(value ?? NO_PLAN, closing);
  const { plan, weeks, event } = state;

  const activeId = plan?.status === "active" ? plan.id : null;
  useEffect(() => {
    if (!activeId) return;
    ensureTrainingPlanReminder(db, { id: activeId }).catch(logFailure("Renewing a reminder"));
  }, [db, activeId]);
  const eventDate = event?.date;
  useEffect(() => {
    if (!activeId || !eventDate) return;
    followPlanEvent(db, activeId).catch(logFailure("Moving a plan with its event"));
  }, [db, activeId, eventDate]);

  const { alert, showAlert, clearAlert } = useAppAlert();
  const { runPlanAction, tellFailure, isBlocked, notice, setNotice, retryable } = usePlanRun({
    plan: closing ? null : plan,
    reload,
    showAlert,
  });
  const endCurrentPlan = useEndPlan(state, { isBlocked, closePlan, showAlert });
  const [withoutSummary, setWithoutSummary] = useState(false);
  const gates = usePlanGates(state, withoutSummary);

  const generate = async (options: GenerateOptions = {}) => {
    const outcome = await runPlanAction("generate", (run) => generateNextWeek(run, options));
    if (!outcome.ok) return isStoredOnly(outcome.error);
    setNotice(listNotices(outcome.result));
    setWithoutSummary(false);
    return true;
  };
  const listNotices = ({ dropped, attachmentsSkipped: skipped }: GeneratedWeek) => {
    // The files of a plan stay on the phone where they were added.
    const missing = skipped.filter(({ reason }) => reason === "missing").length;
    const counts = [
      [I18N.dslDropped, dropped],
      ["trainings.generate.attachmentsSkipped", skipped.length - missing],
      ["trainings.generate.attachmentsMissing", missing],
    ] as const;
    return counts.flatMap(([key, count]) => (count > 0 ? t(key, { count }) : []));
  };

  return {
    ...state,
    loaded: value !== undefined,
    failed: value === undefined && status === "failed",
    reload,
    ...gates,
    ...useOwnRun(plan?.id),
    cancel: () => useTrainingRunStore.getState().cancel?.(),
    // Another screen may have written the week since.
    retryable: gates.unwritten ? retryable : null,
    notice,
    withoutSummary,
    setWithoutSummary,

    summarize: async (extraInfo) => {
      const outcome = await runPlanAction("summarize", async (run) => {
        const { aiError } = await summarizeWeek(run, { extraInfo });
        if (aiError) tellFailure("summarize", aiError, run.provider);
        return aiError === null;
      });
      return outcome.ok && outcome.result;
    },
    generate,
    createEmpty: async (weekIndex) => {
      const outcome = await runPlanAction("generate", (run) => createEmptyWeek(run, { weekIndex }));
      if (!outcome.ok) return isStoredOnly(outcome.error);
      setWithoutSummary(false);
      return true;
    },
    generateAfterBreak: async (note) => {
      const { breakHint } = gates;
      return breakHint !== null && generate({ userNote: note, returnFromBreak: breakHint });
    },
    regenerate: async (weekIndex, note) => {
      const week = weeks.find(({ week_index }) => week_index === weekIndex);
      if (week && !gates.canRegenerate(week)) return false;
      const returnFromBreak = parseStoredSessions(week?.sessions_json)?.return_from_break;
      return generate({ weekIndex, userNote: note, returnFromBreak });
    },
    syncWeek: async (weekIndex) => {
      const outcome = await runPlanAction("sync", (run) => syncWeekToIntervals(run, weekIndex));
      return outcome.ok;
    },
    clearSynced: async (weekIndex) => {
      const confirmed = await confirm({
        title: t("trainings.plan.clearSyncedTitle"),
        message: t("trainings.plan.clearSyncedMessage", { week: weekIndex }),
        confirmLabel: t("trainings.plan.clearSyncedConfirm"),
      });
      if (!confirmed) return false;
      const outcome = await runPlanAction("sync", (run) => clearWeekFromIntervals(run, weekIndex));
      return outcome.ok;
    },

    endCurrentPlan,
    closePlan,
    closing,
    alert,
    showAlert,
    clearAlert,
  };
}

/** What the plan's weeks and today's date allow. */
function usePlanGates({ plan, weeks, event }: PlanState, withoutSummary: boolean) {
  const today = useToday();
  const { profile } = useProfile();
  const { connected: intervalsConnected } = useIntervalsConnection();
  const latest = latestWeek(weeks);
  const summary = weekSummaryOf(latest);
  const unwritten = weekToWrite(weeks, intervalsConnected);
  // A write waits neither for a summary nor for a day.
  const summaryGateOpen = unwritten !== null || canGenerateNext(weeks, withoutSummary);
  const nextWeekUnlock = unwritten ? null : nextWeekUnlockDate(weeks, today);
  const modeOf = (week: TrainingPlanWeekRow) =>
    regenerateMode(week.week_start, storedWeekEnd(week), today);
  return {
    position:
      plan && planPosition(plan, planReferenceDate(plan, today), event?.long_event ?? false),
    latest,
    summary,
    unwritten,
    summaryGateOpen,
    nextWeekUnlock,
    intervalsConnected,
    gateOpen: summaryGateOpen && nextWeekUnlock === null,
    showGateSwitch: !unwritten && needsSummaryGate(weeks),
    outdatedSummaryAt:
      summary && latestSummaryFreshness(weeks) === "outdated" ? summary.generatedAt : null,
    breakHint: returnFromBreakHint(breakFromProfile(profile, today), weeks, today),
    canRegenerate: (week: TrainingPlanWeekRow) => modeOf(week) !== "none",
    isPartialRegenerate: (week: TrainingPlanWeekRow) => modeOf(week) === "partial",
  };
}

/** What runs for the plan, wherever it was started. */
function useOwnRun(planId: string | undefined) {
  const { planId: runningId, busy, stage } = useTrainingRunStore();
  return runningId === planId ? { busy, stage } : { busy: null, stage: null };
}

/** The week is there, but not in the calendar of intervals.icu. */
function isStoredOnly(error: unknown): boolean {
  return error instanceof TrainingGenerateError && error.code === "partialWrite";
}
