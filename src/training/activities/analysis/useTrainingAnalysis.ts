import { skipToken, useQuery } from "@tanstack/react-query";
import { useTranslation } from "react-i18next";
import { useAiRun } from "@/ai/providers/useAiRun";
import { queryClient } from "@/platform/network/queryClient";
import type { EntryRow } from "@/records/rows.types";
import {
  getActivityMessages,
  postActivityMessage,
} from "@/training/intervals/api/activityMessages";
import { useAppAlert } from "@/ui/overlays/useAppAlert";
import { findStoredAnalysis, stripMarker, withMarker } from "../chatMarkers";
import { useActivityOnPlatform } from "../useActivityOnPlatform";
import { type AnalysisRequest, analyzeActivity } from "./analyzeActivity";
import { useAnalyzedStore } from "./useAnalyzedStore";

export interface AnalysisResult {
  /** Markdown. */
  text: string;
  /** Whether the training platform keeps it. */
  saved: boolean;
}

export type TrainingAnalysis = ReturnType<typeof useTrainingAnalysis>;

const FRESH_MS = 5 * 60_000;

/** The AI analysis of an activity, which the training platform keeps, and the way to a new one. */
export function useTrainingAnalysis(entry: EntryRow | null) {
  const { t, i18n } = useTranslation();
  const activity = useActivityOnPlatform(entry);
  const { run, isRunning, cancel } = useAiRun();
  const { alertMsg, showAlert, clearAlert } = useAppAlert();
  const queryKey = ["intervals-analysis", activity?.activityId];
  const { setAnalyzed } = useAnalyzedStore.getState();

  const readStored = async (signal: AbortSignal): Promise<AnalysisResult | null> => {
    if (!activity || !entry) return null;
    const messages = await getActivityMessages(activity.apiKey, activity.activityId, signal);
    const stored = findStoredAnalysis(messages);
    setAnalyzed(entry.id, stored !== null);
    return stored && { text: stripMarker(stored.content), saved: true };
  };
  const { data, isFetching, isError, refetch } = useQuery(
    {
      queryKey,
      queryFn: activity ? ({ signal }) => readStored(signal) : skipToken,
      staleTime: FRESH_MS,
    },
    queryClient,
  );

  /** Whether the platform has taken it. */
  const store = async (text: string, signal: AbortSignal): Promise<boolean> => {
    if (!activity || !entry) return false;
    try {
      await postActivityMessage(activity.apiKey, activity.activityId, withMarker(text), signal);
    } catch {
      // One that was interrupted may have arrived all the same.
      if (signal.aborted) void queryClient.invalidateQueries({ queryKey });
      return false;
    }
    // A read that is still under way knows only the last analysis.
    await queryClient.cancelQueries({ queryKey });
    queryClient.setQueryData<AnalysisResult>(queryKey, { text, saved: true });
    setAnalyzed(entry.id, true);
    return true;
  };

  /** Null when it was cancelled, and when it failed, which is told. */
  const analyze = async (request: AnalysisRequest): Promise<AnalysisResult | null> => {
    if (!activity || !entry) {
      showAlert(t("trainingAnalysis.errorNotConnected"));
      return null;
    }
    return run(async (signal) => {
      const { date } = entry;
      const about = { ...activity, ...request, date, language: i18n.language };
      const answer = await analyzeActivity({ ...about, signal, t });
      if (answer.status === "error" && !signal.aborted) showAlert(answer.message);
      if (answer.status !== "ok") return null;
      const { text } = answer;
      return { text, saved: await store(text, signal) };
    });
  };

  return {
    /** Whether the activity can have one. */
    enabled: activity !== null,
    stored: data ?? null,
    isLoading: isFetching && data === undefined,
    /** Whether the stored one could not be read. */
    isError,
    refetch: () => void refetch(),
    analyze,
    cancel,
    isPending: isRunning,
    alertMsg,
    clearAlert,
  };
}
