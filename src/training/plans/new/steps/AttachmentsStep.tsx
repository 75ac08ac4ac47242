import { useTranslation } from "react-i18next";
import { Text } from "react-native";
import { SectionHeader } from "@/ui/lists/SectionHeader";
import { MAX_ATTACHMENTS } from "../../attachments/pickAttachments";
import { TrainingAttachmentsField } from "../../attachments/TrainingAttachmentsField";
import type { StartPlanForm } from "../useStartPlanForm";

/** Files that tell the coach more. */
export function AttachmentsStep({ form }: { form: StartPlanForm }) {
  const { t } = useTranslation();
  const { attachments } = form;
  return (
    <>
      <SectionHeader uppercase label={t("trainings.new.attachmentsLabel")} className="" />
      <Text className="text-sm leading-5 text-muted">{t("trainings.new.attachmentsHint")}</Text>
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
