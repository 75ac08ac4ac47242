/*
 * Lets the user choose an AI provider, type a question if there is one, and start an analysis. The
 * sheet opens once the providers have been read for this opening; when there is none, a notice and
 * another bar replace the form. The run itself belongs to the `analysis` object from the caller:
 * its pending state locks the form and shows an overlay that can cancel, and its alert is shown
 * from here. An answer empties the question, closes the sheet and goes to `onResult`.
 */
import { useEffect, useState } from "react";
import { useTranslation } from "react-i18next";
import { View } from "react-native";
import { QUESTION_MAX_LENGTH } from "@/ai/prompts/questionMaxLength";
import { AiNoProviderBar } from "@/ai/providers/choose/AiNoProviderBar";
import { AiProviderSheetPicker } from "@/ai/providers/choose/AiProviderSheetPicker";
import { useAiProviders } from "@/ai/providers/choose/useAiProviders";
import { FormField } from "@/ui/forms/FormField";
import { MutedText } from "@/ui/MutedText";
import { AppAlert } from "@/ui/overlays/AppAlert";
import { BottomSheet } from "@/ui/overlays/BottomSheet";
import { CancelableBusyOverlay } from "@/ui/overlays/CancelableBusyOverlay";
import { LoadError } from "@/ui/screen/LoadError";
import { AnalyzeBar } from "./AnalyzeBar";
import type { AnalysisResult, TrainingAnalysis } from "./useTrainingAnalysis";

interface TrainingAnalysisSheetProps {
  visible: boolean;
  onClose: () => void;
  analysis: TrainingAnalysis;
  onResult: (result: AnalysisResult) => void;
}

/** Starts an analysis. It keeps the question until there is an answer to it. */
export function TrainingAnalysisSheet({
  visible,
  onClose,
  analysis,
  onResult,
}: TrainingAnalysisSheetProps) {
  const { t } = useTranslation();
  // Held outside the sheet's content, so closing the sheet or a run without an answer leaves the
  // text in place.
  const [question, setQuestion] = useState("");
  const { isReady, ...providers } = useProvidersWhile(visible);
  const { selectedProvider: provider, providersLoaded } = providers;
  const { isPending, cancel, alertMsg } = analysis;

  // The ways out of the sheet that bring no answer go through here, so a run still going is
  // cancelled along with it. The busy overlay calls `cancel` alone, which leaves the sheet open.
  const close = () => {
    cancel();
    onClose();
  };
  const analyze = async () => {
    if (!provider) return;
    const result = await analysis.analyze({ provider, question });
    // Without a result the sheet and the question stay, and the user can start again.
    if (!result) return;
    setQuestion("");
    onClose();
    onResult(result);
  };
  // Before the providers are loaded there is no selected one either, so the missing provider alone
  // does not prove that the list is empty.
  const hasNoProvider = providersLoaded && !provider;
  return (
    <>
      <BottomSheet
        visible={visible && isReady}
        title={t("trainingAnalysis.title")}
        onClose={close}
        footer={
          hasNoProvider ? (
            <AiNoProviderBar beforeNavigate={close} onCancel={close} />
          ) : (
            <AnalyzeBar
              analysis={analysis}
              disabled={isPending || !provider}
              onAnalyze={analyze}
              onBack={close}
              backLabel={t("common.cancel")}
            />
          )
        }
      >
        {hasNoProvider ? (
          <MutedText>{t("settings.aiProvidersEmpty")}</MutedText>
        ) : (
          <View className="gap-3">
            {providers.failed && <LoadError onRetry={providers.reload} />}
            <MutedText>{t("trainingAnalysis.intro")}</MutedText>
            <FormField
              label={t("trainingAnalysis.questionLabel")}
              labelRight={
                <AiProviderSheetPicker
                  providers={providers.providers}
                  selected={provider}
                  onSelect={providers.setSelectedProviderId}
                  disabled={isPending}
                  beforeNavigate={close}
                />
              }
              placeholder={t("trainingAnalysis.questionPlaceholder")}
              value={question}
              onChangeText={setQuestion}
              editable={!isPending}
              maxLength={QUESTION_MAX_LENGTH}
              multiline
              className="min-h-24"
            />
            <MutedText size="fine">
              {t("trainingAnalysis.questionHint", { max: QUESTION_MAX_LENGTH })}
            </MutedText>
            <MutedText size="fine">{t("trainingAnalysis.postNotice")}</MutedText>
          </View>
        )}
      </BottomSheet>
      <CancelableBusyOverlay visible={isPending} message={t("aiBusy.analysis")} onCancel={cancel} />
      <AppAlert message={alertMsg} onClose={analysis.clearAlert} />
    </>
  );
}

/** Reads the providers at each opening. Until that is done the sheet waits: it would jump. */
function useProvidersWhile(isOpen: boolean) {
  const providers = useAiProviders();
  const { reload } = providers;
  const [isReady, setIsReady] = useState(false);
  useEffect(() => {
    if (!isOpen) return;
    // Belongs to this opening alone. When the sheet closes during the reload, the cleanup turns it
    // off, and the late answer cannot mark a closed sheet, or the next opening, as ready.
    let isWanted = true;
    reload().then(() => {
      if (isWanted) setIsReady(true);
    });
    return () => {
      isWanted = false;
      // The next opening has to wait for its own reload.
      setIsReady(false);
    };
  }, [isOpen, reload]);
  return { ...providers, isReady };
}
