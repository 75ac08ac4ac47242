import type { TFunction } from "i18next";
import { useCallback, useEffect, useRef, useState } from "react";
import { useTranslation } from "react-i18next";
import { useAiProviders } from "@/ai/providers/choose/useAiProviders";
import { logFailure } from "@/platform/logFailure";
import { useSaveGuard } from "@/ui/forms/useSaveGuard";
import type { ShowAlert } from "@/ui/overlays/useAppAlert";
import type { PlanAttachment } from "../attachments/attachment.types";
import { canSendPdf, classifyAttachment } from "../attachments/attachmentKind";
import {
  deleteAttachmentFile,
  deleteAttachments,
  type PickResult,
  pickAttachments,
} from "../attachments/pickAttachments";
import { markUnfinished } from "../attachments/unfinishedPlans";

/**
 * The files of a plan that is being made. They are copied into its folder at once, and deleted with
 * the form if the plan doesn't keep them.
 */
export function usePlanFiles(planId: string, showAlert: ShowAlert) {
  const { t } = useTranslation();
  const { selectedProvider, reload: loadProviders } = useAiProviders();
  const [attachments, setAttachments] = useState<readonly PlanAttachment[]>([]);
  const { keepFiles, tidyUp } = usePlanFolder(planId);
  useEffect(() => void loadProviders(), [loadProviders]);

  const { save: addAttachments, isSaving: picking } = useSaveGuard(async () => {
    try {
      await markUnfinished(planId).catch(logFailure("Marking a plan's files"));
      const result = await pickAttachments(planId, attachments.length);
      setAttachments((current) => [...current, ...result.added]);
      const readsPdf = selectedProvider !== null && canSendPdf(selectedProvider.type);
      const messages = pickMessages(result, readsPdf, t);
      if (messages.length > 0)
        showAlert(messages.join("\n\n"), t("trainings.new.attachmentsTitle"));
    } catch (error) {
      logFailure("Picking a plan's files")(error);
    }
    tidyUp();
    return false;
  });

  const removeAttachment = (uri: string) => {
    setAttachments((current) => current.filter((attachment) => attachment.uri !== uri));
    void deleteAttachmentFile({ uri });
  };
  return { attachments, picking, addAttachments, removeAttachment, keepFiles };
}

function pickMessages({ added, rejected }: PickResult, readsPdf: boolean, t: TFunction): string[] {
  const hasPdf = added.some(({ name, mime }) => classifyAttachment(name, mime) === "pdf");
  return [
    ...(hasPdf && !readsPdf ? [t("trainings.new.pdfNotSent")] : []),
    ...rejected.map(({ name, reason }) => t(`trainings.new.attachRejected.${reason}`, { name })),
  ];
}

/** Deletes the plan's folder once the form has gone, unless there is a plan that keeps it. */
function usePlanFolder(planId: string) {
  const state = useRef({ isFormGone: false, isKept: false });
  const tidyUp = useCallback(() => {
    const { isFormGone, isKept } = state.current;
    if (isFormGone && !isKept) void deleteAttachments(planId);
  }, [planId]);
  const keepFiles = (isKept: boolean) => {
    state.current.isKept = isKept;
    tidyUp();
  };
  useEffect(() => {
    state.current.isFormGone = false;
    return () => {
      state.current.isFormGone = true;
      tidyUp();
    };
  }, [tidyUp]);
  return { keepFiles, tidyUp };
}
