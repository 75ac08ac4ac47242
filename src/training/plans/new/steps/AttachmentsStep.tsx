import { useTranslation } from "react-i18next";
import { MutedText } from "@/ui/MutedText";
import { MAX_ATTACHMENTS } from "../../attachments/pickAttachments";
import { TrainingAttachmentsField } from "../../attachments/TrainingAttachmentsField";
import type { StartPlanForm } from "../useStartPlanForm";
import { StepSection } from "./StepSection";

/** Files that tell the coach more. */
export function AttachmentsStep({ form }: { form: StartPlanForm }) {
  const { t } = useTranslation();
  const { attachments } = form;
  return (
    <>
      <StepSection label={t("trainings.new.attachmentsLabel")}>
        <MutedText>{t("trainings.new.attachmentsHint")}</MutedText>
      </StepSection>
      <TrainingAttachmentsField
        attachments={attachments}
        onAdd={() => form.addAttachments()}
        onRemove={form.removeAttachment}
        addDisabled={attachments.length >= MAX_ATTACHMENTS}
        addLoading={form.picking}
      />
    </>
  );
}
