import { useEffect, useRef } from "react";
import { useTranslation } from "react-i18next";
import { toSingleFood } from "@/ai/estimate/convertEstimate";
import { useEstimateRequest } from "@/ai/estimate/request/useEstimateRequest";
import { pickDefaultProvider } from "@/ai/providers/choose/pickDefaultProvider";
import { useDatabase } from "@/db/live/DatabaseProvider";
import { listAiProviders } from "@/db/tables/aiProviders";
import { pickAiPhoto } from "@/platform/camera/photos";
import { logFailure } from "@/platform/logFailure";
import type { FoodEstimate } from "@/records/estimate.types";
import { AppAlert } from "@/ui/overlays/AppAlert";
import { CancelableBusyOverlay } from "@/ui/overlays/CancelableBusyOverlay";
import { useAppAlert } from "@/ui/overlays/useAppAlert";
import { useSettledFocus } from "@/ui/screen/useSettledFocus";
import { useStableCallback } from "@/ui/useStableCallback";

interface LabelPhotoEstimateProps {
  /** Whether a label is to be photographed. Each time it turns true that happens once. */
  active: boolean;
  onEstimate: (food: FoodEstimate) => void;
  /** It is over, however it went; `active` must turn false then. */
  onEnd: () => void;
  onNoProvider: () => void;
}

/** Photographs a nutrition label, and has the default AI provider read it. */
export function LabelPhotoEstimate({ active, ...host }: LabelPhotoEstimateProps) {
  const db = useDatabase();
  const { t } = useTranslation();
  const { alertMsg, showAlert, clearAlert } = useAppAlert();
  const { busy, generate, cancel } = useEstimateRequest(showAlert);
  // The host may have been drawn anew by the time these are called.
  const onEstimate = useStableCallback(host.onEstimate);
  const onEnd = useStableCallback(host.onEnd);
  const onNoProvider = useStableCallback(host.onNoProvider);

  const readLabel = async () => {
    const provider = pickDefaultProvider(await listAiProviders(db));
    if (!provider) {
      onNoProvider();
      return;
    }
    const photo = await pickAiPhoto("camera");
    if (photo === "denied") showAlert(t("aiEstimate.labelPhotoPermissionDenied"));
    if (!photo || photo === "denied") return;
    const result = await generate({ provider, text: "", photo: { ...photo, kind: "label" } });
    if (result) onEstimate(toSingleFood(result.estimate));
  };
  const run = useStableCallback(() => {
    readLabel()
      .catch((error) => {
        logFailure("Photographing a label")(error);
        showAlert(t("aiEstimate.error.unexpected"));
      })
      .then(onEnd);
  });

  const hasStarted = useRef(false);
  // The scanner has to be gone, or the camera would open below it.
  const isInFront = useSettledFocus();
  useEffect(() => {
    if (!active) hasStarted.current = false;
    if (!active || !isInFront || hasStarted.current) return;
    hasStarted.current = true;
    run();
  }, [active, isInFront, run]);

  return (
    <>
      <CancelableBusyOverlay visible={busy} message={t("aiBusy.estimate")} onCancel={cancel} />
      <AppAlert message={alertMsg} onClose={clearAlert} />
    </>
  );
}
