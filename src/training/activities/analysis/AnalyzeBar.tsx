import { useTranslation } from "react-i18next";
import { FormActionBar } from "@/ui/forms/FormActionBar";
import type { TrainingAnalysis } from "./useTrainingAnalysis";

interface AnalyzeBarProps {
  analysis: TrainingAnalysis;
  onAnalyze: () => void;
  disabled?: boolean;
  onBack: () => void;
  backLabel?: string;
}

/** The way to an analysis, or to a new one, from whatever shows an activity. */
export function AnalyzeBar({ analysis, onAnalyze, disabled, onBack, backLabel }: AnalyzeBarProps) {
  const { t } = useTranslation();
  return (
    <FormActionBar
      mainLabel={t(analysis.stored ? "trainingAnalysis.reanalyze" : "trainingAnalysis.analyze")}
      mainDisabled={disabled}
      onMain={onAnalyze}
      onBack={onBack}
      backAccessibilityLabel={backLabel}
    />
  );
}
