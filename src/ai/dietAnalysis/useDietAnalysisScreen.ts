/*
 * Holds the state of the analysis screen and ties the question, the snapshot, the chosen provider
 * and the answer together. A typed question settles first, then flows into the snapshot text, and
 * that same text is shown in sections, shared and sent to the provider. Changing the question or
 * the provider stops a running request and removes the answer, so an answer never stands beside a
 * question it was not given for.
 */
import { useFocusEffect } from "expo-router/react-navigation";
import { useCallback, useMemo, useState } from "react";
import { useTranslation } from "react-i18next";
import { generateAiAnalysis } from "@/ai/answers/generateAiAnalysis";
import { useShareAnalysis } from "@/ai/answers/useShareAnalysis";
import { useAiProviders } from "@/ai/providers/choose/useAiProviders";
import { useAiRun } from "@/ai/providers/useAiRun";
import { useAppAlert } from "@/ui/overlays/useAppAlert";
import { useDebouncedValue } from "@/ui/useDebouncedValue";
import { splitSnapshotSections } from "./splitSnapshotSections";
import { useAnalysisSnapshot } from "./useAnalysisSnapshot";

/** An analysis of the last two weeks: the question, what is sent with it, and the answer. */
export function useDietAnalysisScreen() {
  const { t } = useTranslation();
  const [question, setQuestion] = useState("");
  const [answer, setAnswer] = useState<string | null>(null);
  const { run, isRunning, cancel } = useAiRun();
  const { alertMsg, showAlert, clearAlert } = useAppAlert();

  // The snapshot follows 300 ms after the last key press, which saves building it anew for each
  // letter. Until then canShare is false, so an older question cannot be sent.
  const settledQuestion = useDebouncedValue(question, 300);
  const { text, ...snapshot } = useAnalysisSnapshot(settledQuestion);
  const sections = useMemo(() => splitSnapshotSections(text), [text]);
  const providerState = useAiProviders();
  const { selectedProvider, setSelectedProviderId, reload } = providerState;
  // Runs each time the screen gains focus, so changes made to the providers elsewhere are picked
  // up. `void` drops the promise, because an effect may only return a cleanup function.
  useFocusEffect(useCallback(() => void reload(), [reload]));

  const hasText = text !== "" && !snapshot.loading && !snapshot.notEnoughData && !snapshot.error;
  // What is sent always holds the question as it is shown.
  const canShare = hasText && question === settledQuestion;
  const canAsk = canShare && selectedProvider !== null;

  /** An answer belongs to one question and one provider. */
  const dropAnswer = () => {
    // Without this a request still running could set its answer under the new question.
    cancel();
    setAnswer(null);
  };
  const ask = async () => {
    if (!canAsk || isRunning) return;
    setAnswer(null);
    // With no result, or a status other than these two, the answer stays empty and no alert
    // appears.
    const result = await run((signal) => generateAiAnalysis(selectedProvider, text, signal, t));
    if (result?.status === "ok") setAnswer(result.text);
    if (result?.status === "error") showAlert(result.message);
  };
  const shareText = useShareAnalysis(showAlert);
  const shareAll = useCallback(async () => {
    // The answer gets a heading of the same level as the snapshot's sections; without an answer
    // the snapshot is shared alone.
    const answerPart = answer && `\n\n## ${t("dietAnalysis.answerTitle")}\n\n${answer}`;
    if (canShare) await shareText(text + (answerPart ?? ""));
  }, [canShare, text, answer, shareText, t]);

  return {
    ...snapshot,
    question,
    setQuestion: (next: string) => {
      dropAnswer();
      setQuestion(next);
    },
    sections,
    canShare,
    canAsk,
    onShare: shareAll,
    onShareAnswer: async () => {
      // Depends on the answer alone, so it also works while the snapshot cannot be shared.
      if (answer !== null) await shareText(answer);
    },
    answer,
    generating: isRunning,
    onAsk: ask,
    onCancelAsk: cancel,
    providerState,
    setProviderId: (id: string) => {
      // Picking the provider that is already selected must not cost the user the answer.
      if (id === selectedProvider?.id) return;
      dropAnswer();
      setSelectedProviderId(id);
    },
    alertMsg,
    clearAlert,
  };
}
