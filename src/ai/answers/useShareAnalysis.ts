import { useCallback } from "react";
import { useTranslation } from "react-i18next";
import { logFailure } from "@/platform/logFailure";
import { share } from "@/platform/share";

/** Hands an analysis to another app. What fails is told and never rejects. */
export function useShareAnalysis(showAlert: (message: string) => void) {
  const { t } = useTranslation();
  return useCallback(
    async (text: string): Promise<void> => {
      try {
        await share.text(text);
      } catch (error) {
        logFailure("Sharing an analysis")(error);
        showAlert(t("dietAnalysis.shareError"));
      }
    },
    [showAlert, t],
  );
}
