import { useTranslation } from "react-i18next";
import { FormField } from "@/ui/forms/FormField";
import { FormSheet } from "@/ui/forms/FormSheet";
import { useHeld } from "@/ui/useHeld";
import { MAX_EXTRA_INFO_PROMPT_CHARS } from "../coach/promptLimits";

interface TrainingPlanSummarySheetProps {
  visible: boolean;
  weekIndex: number;
  /** The week was summarized before. */
  hasSummary: boolean;
  /** What the user has to say of the week. */
  text: string;
  onTextChange: (text: string) => void;
  onSummarize: () => void;
  onClose: () => void;
}

/** Asks for what the data of a week don't show, before the coach looks back on it. */
export function TrainingPlanSummarySheet(props: TrainingPlanSummarySheetProps) {
  const { t } = useTranslation();
  const { visible, onTextChange, onSummarize, onClose } = props;
  // The week gets its summary, and the text is cleared, before the sheet is out of sight.
  const { weekIndex, hasSummary, text } = useHeld(props, !visible);
  return (
    <FormSheet
      visible={visible}
      title={t("trainings.plan.summaryTitle", { week: weekIndex })}
      onClose={onClose}
      saveLabel={t(hasSummary ? "trainings.plan.resummarize" : "trainings.plan.summarize")}
      onSave={onSummarize}
      isSaving={false}
    >
      <FormField
        label={t("trainings.plan.extraInfoLabel")}
        placeholder={t("trainings.plan.extraInfoPlaceholder")}
        value={text}
        onChangeText={onTextChange}
        maxLength={MAX_EXTRA_INFO_PROMPT_CHARS}
        multiline
        numberOfLines={6}
        className="min-h-[120px]"
      />
    </FormSheet>
  );
}
