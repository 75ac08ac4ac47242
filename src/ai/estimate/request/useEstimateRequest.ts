import { useTranslation } from "react-i18next";
import { useAiRun } from "@/ai/providers/useAiRun";
import type { AiProvider } from "@/db/tables/aiProviders";
import type { AiPhoto } from "@/platform/camera/photos.types";
import { logFailure } from "@/platform/logFailure";
import type { FoodLibraryRow } from "@/records/rows.types";
import { type GeneratedEstimate, generateAiEstimate } from "./generateAiEstimate";

interface EstimateRequest {
  provider: AiProvider | null;
  text: string;
  photo?: AiPhoto | null;
  loadLibrary?: () => Promise<FoodLibraryRow[]>;
}

/** Asks for one estimate at a time, which ends with the component at the latest. */
export function useEstimateRequest(showAlert: (message: string) => void) {
  const { t } = useTranslation();
  const { run, isRunning, cancel } = useAiRun();

  /** Null when the user cancels, and when it fails, which is shown. */
  const generate = async ({
    provider,
    text,
    photo,
    loadLibrary,
  }: EstimateRequest): Promise<GeneratedEstimate | null> => {
    if (!provider) return null;
    try {
      const result = await run(async (signal) =>
        generateAiEstimate(provider, text, signal, t, photo, await loadLibrary?.()),
      );
      if (result?.status === "error") showAlert(result.message);
      return result?.status === "ok" ? result : null;
    } catch (error) {
      logFailure("Estimating a meal")(error);
      showAlert(t("aiEstimate.error.unexpected"));
      return null;
    }
  };

  return { busy: isRunning, generate, cancel };
}
