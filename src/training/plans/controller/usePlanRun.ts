import { useEffect, useRef, useState } from "react";
import { useTranslation } from "react-i18next";
import { promptLanguage } from "@/ai/prompts/promptLanguage";
import { pickDefaultProvider } from "@/ai/providers/choose/pickDefaultProvider";
import { withProviderDetail } from "@/ai/providers/withProviderDetail";
import { useDatabase } from "@/db/live/DatabaseProvider";
import { type AiProvider, listAiProviders } from "@/db/tables/aiProviders";
import { useToday } from "@/diet/day/useToday";
import { useProfile } from "@/diet/profile/useProfile";
import { logFailure } from "@/platform/logFailure";
import type { TrainingPlanRow } from "@/records/rows.types";
import { useIntervalsConnection } from "@/training/intervals/useIntervalsConnection";
import { loadAttachmentTexts } from "../attachments/loadAttachmentTexts";
import type { PlanRunContext } from "../coach/planRunContext.types";
import { buildPromptTarget, profileForPrompt } from "../coach/promptFacts";
import { TrainingGenerateError } from "../coach/TrainingGenerateError";
import { breakFromProfile } from "../periodization/trainingBreak";
import { fetchPlanState } from "./fetchPlanState";
import { type PlanRunKind, useTrainingRunStore } from "./useTrainingRunStore";

interface RunningScreen {
  plan: TrainingPlanRow | null;
  /** Ends when the screen shows what the run has stored. */
  reload: () => Promise<void>;
  showAlert: (message: string, title: string) => void;
}

/** What came of a run: its result, or why there is none. One that was refused has no reason. */
type Outcome<Result> = { ok: true; result: Result } | { ok: false; error?: unknown };

/** Starts what works on a plan with an AI or intervals.icu, one at a time in the whole app. */
export function usePlanRun({ plan, reload, showAlert }: RunningScreen) {
  const { t, i18n } = useTranslation();
  const db = useDatabase();
  const today = useToday();
  const { profile } = useProfile();
  const { credentials } = useIntervalsConnection();
  const [notice, setNotice] = useState<readonly string[]>([]);
  const [retryable, setRetryable] = useState<string | null>(null);
  /** Stays until the screen shows what the run has stored. */
  const ownRun = useRef<AbortController>(null);
  useEffect(() => () => ownRun.current?.abort(), []);

  const errorText = (error: TrainingGenerateError, provider: AiProvider | null) =>
    withProviderDetail(t(error.i18nKey), error.detail ?? undefined, provider?.api_key);

  const tellFailure = (kind: PlanRunKind, error: unknown, provider: AiProvider | null) => {
    const title = t("trainings.plan.errorTitle");
    if (!(error instanceof TrainingGenerateError)) {
      logFailure("A run of a training plan")(error);
      showAlert(t("trainings.plan.errors.unknown"), title);
    } else if (error.code === "partialWrite") {
      if (kind === "sync") showAlert(t("trainings.plan.syncFailed"), title);
      else setRetryable(errorText(error, provider));
    } else if (error.code !== "cancelled") {
      showAlert(errorText(error, provider), title);
    }
  };

  /** As things are when the run starts: the screen may be a moment behind. */
  const buildContext = async (
    planId: string,
    provider: AiProvider | null,
    signal: AbortSignal,
  ): Promise<PlanRunContext> => {
    const current = await fetchPlanState(db, planId);
    if (current.plan?.status !== "active") throw new TrainingGenerateError("planEnded");
    return {
      db,
      provider,
      today,
      signal,
      plan: current.plan,
      intervals: credentials,
      language: promptLanguage(i18n.language),
      target: buildPromptTarget(current.plan, current.event),
      profile: profileForPrompt(profile),
      deficitKcal: profile.deficit_kcal,
      recoveryBreak: breakFromProfile(profile, today),
      loadAttachments: (entries) => loadAttachmentTexts(planId, entries),
      onStage: useTrainingRunStore.getState().setStage,
    };
  };

  /** Tells what fails. Does nothing while anything else runs, and for a plan that has ended. */
  const runPlanAction = async <Result>(
    kind: PlanRunKind,
    body: (run: PlanRunContext) => Promise<Result>,
  ): Promise<Outcome<Result>> => {
    const controller = new AbortController();
    const { start, finish } = useTrainingRunStore.getState();
    if (!plan || plan.status === "ended" || ownRun.current) return { ok: false };
    if (!start(kind, plan.id, () => controller.abort())) return { ok: false };
    ownRun.current = controller;
    setNotice([]);
    setRetryable(null);
    let provider: AiProvider | null = null;
    try {
      provider = pickDefaultProvider(await listAiProviders(db));
      const run = await buildContext(plan.id, provider, controller.signal);
      if (run.signal.aborted) throw new TrainingGenerateError("cancelled");
      return { ok: true, result: await body(run) };
    } catch (error) {
      tellFailure(kind, error, provider);
      return { ok: false, error };
    } finally {
      finish();
      await reload();
      ownRun.current = null;
    }
  };
  const isBlocked = () => ownRun.current !== null || useTrainingRunStore.getState().busy !== null;
  return { runPlanAction, tellFailure, isBlocked, notice, setNotice, retryable };
}
