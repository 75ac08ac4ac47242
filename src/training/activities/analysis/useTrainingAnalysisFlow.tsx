import { type ReactNode, useState } from "react";
import { useTranslation } from "react-i18next";
import { AiAnswerSheet } from "@/ai/answers/AiAnswerSheet";
import { useShareAnalysis } from "@/ai/answers/useShareAnalysis";
import { AppAlert } from "@/ui/overlays/AppAlert";
import { useAppAlert } from "@/ui/overlays/useAppAlert";
import { TrainingAnalysisSheet } from "./TrainingAnalysisSheet";
import type { AnalysisResult, TrainingAnalysis } from "./useTrainingAnalysis";

export interface TrainingAnalysisFlow {
  /** Opens the way to a new analysis. */
  openSheet: () => void;
  showStored: () => void;
  /** What the two open, to be drawn once. */
  sheets: ReactNode;
}

export function useTrainingAnalysisFlow(analysis: TrainingAnalysis): TrainingAnalysisFlow {
  const { t } = useTranslation();
  const [isAsking, setIsAsking] = useState(false);
  const [shown, setShown] = useState<AnalysisResult | null>(null);
  const { alertMsg, showAlert, clearAlert } = useAppAlert();

  const shareText = useShareAnalysis(showAlert);

  return {
    openSheet: () => setIsAsking(true),
    showStored: () => setShown(analysis.stored),
    sheets: (
      <>
        <TrainingAnalysisSheet
          visible={isAsking}
          onClose={() => setIsAsking(false)}
          analysis={analysis}
          onResult={setShown}
        />
        <AiAnswerSheet
          visible={shown !== null}
          title={t("trainingAnalysis.answerTitle")}
          answer={shown?.text ?? null}
          onClose={() => setShown(null)}
          onShare={() => shown && shareText(shown.text)}
          // Not before, or the alert would lie under it.
          onShow={() => {
            if (shown?.saved === false) showAlert(t("trainingAnalysis.notSaved"));
          }}
        />
        <AppAlert message={alertMsg} onClose={clearAlert} />
      </>
    ),
  };
}
