import { useEffect, useRef, useState } from "react";
import { useTranslation } from "react-i18next";
import type { AiProvider } from "@/db/aiProviders";
import { logFailure } from "@/platform/logFailure";
import type { AiPhoto } from "@/platform/photos.types";
import type { FoodLibraryRow } from "@/records/rows.types";
import {
  type AiEstimateResult,
  type GeneratedEstimate,
  generateAiEstimate,
} from "./generateAiEstimate";

interface EstimateRequest {
  provider: AiProvider | null;
  text: string;
  photo?: AiPhoto | null;
  loadLibrary?: () => Promise<FoodLibraryRow[]>;
}

/** Asks for one estimate at a time, which ends with the component at the latest. */
export function useEstimateRequest(showAlert: (message: string) => void) {
  const { t } = useTranslation();
  const running = useRef<AbortController>(null);
  const [busy, setBusy] = useState(false);
  const isGone = useRef(false);
  useEffect(() => {
    isGone.current = false;
    return () => {
      isGone.current = true;
      running.current?.abort();
    };
  }, []);

  /** Null when the user cancels, and when it fails, which is shown. */
  const generate = async ({
    provider,
    text,
    photo,
    loadLibrary,
  }: EstimateRequest): Promise<GeneratedEstimate | null> => {
    if (!provider || running.current || isGone.current) return null;
    const controller = new AbortController();
    const { signal } = controller;
    running.current = controller;
    setBusy(true);
    let result: AiEstimateResult;
    try {
      const library = await loadLibrary?.();
      result = await generateAiEstimate(provider, text, signal, t, photo, library);
    } catch (error) {
      logFailure("Estimating a meal")(error);
      result = { status: "error", message: t("aiEstimate.error.unexpected") };
    }
    running.current = null;
    setBusy(false);
    if (signal.aborted) return null;
    if (result.status === "error") showAlert(result.message);
    return result.status === "ok" ? result : null;
  };

  return { busy, generate, cancel: () => running.current?.abort() };
}
