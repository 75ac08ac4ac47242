import { useState } from "react";
import { useTranslation } from "react-i18next";
import { View } from "react-native";
import { AiLibraryToggle } from "@/ai/estimate/AiLibraryToggle";
import { FormField } from "@/ui/forms/FormField";
import { FormSheet } from "@/ui/forms/FormSheet";
import { MutedText } from "@/ui/MutedText";
import { startingAfresh } from "@/ui/overlays/startingAfresh";
import { SmoothHeight } from "@/ui/SmoothHeight";
import { useHeld } from "@/ui/useHeld";
import { MAX_USER_NOTE_PROMPT_CHARS } from "../coach/promptLimits";

interface TrainingPlanRegenerateSheetProps {
  visible: boolean;
  weekIndex: number;
  /** The week isn't there yet. */
  next?: boolean;
  /** The week has begun: its past days stay. */
  partial: boolean;
  /** It stands in the calendar of intervals.icu. */
  synced: boolean;
  /** What the user wishes for the week. */
  text: string;
  onTextChange: (text: string) => void;
  onRegenerate: () => void;
  /** Offers a week without sessions instead. */
  onCreateEmpty?: () => void;
  onClose: () => void;
}

/** Asks before a week is planned, for the first time or again. */
export const TrainingPlanRegenerateSheet = startingAfresh(function TrainingPlanRegenerateSheet(
  props: TrainingPlanRegenerateSheetProps,
) {
  const { t } = useTranslation();
  const [wantsEmpty, setWantsEmpty] = useState(false);
  const { visible, onRegenerate, onClose } = props;
  // The plan may change, and the text be cleared, before the sheet is out of sight.
  const {
    next = false,
    synced,
    text,
    onTextChange,
    onCreateEmpty,
    ...shown
  } = useHeld(props, !visible);
  const createEmpty = wantsEmpty ? onCreateEmpty : undefined;
  const emptyHints = [
    t("trainings.plan.createEmptyWeekHint"),
    !next && synced && t("trainings.plan.createEmptyWeekSyncedHint"),
  ];
  const planLabel = t(next ? "trainings.plan.generate" : "trainings.plan.regenerateConfirm");
  return (
    <FormSheet
      visible={visible}
      title={t(next ? "trainings.plan.nextWeekTitle" : "trainings.plan.regenerateTitle")}
      onClose={onClose}
      saveLabel={createEmpty ? t("trainings.plan.createEmptyWeek") : planLabel}
      onSave={createEmpty ?? onRegenerate}
      isSaving={false}
    >
      <View className="gap-4">
        <Message {...shown} next={next} synced={synced} />
        {onCreateEmpty && (
          <AiLibraryToggle
            label={t("trainings.plan.createEmptyWeek")}
            hint={emptyHints.filter(Boolean).join(" ")}
            value={wantsEmpty}
            onChange={setWantsEmpty}
          />
        )}
        <SmoothHeight>
          {!createEmpty && (
            <FormField
              label={t("trainings.plan.regenerateNoteLabel")}
              placeholder={t("trainings.plan.regenerateNotePlaceholder")}
              value={text}
              onChangeText={onTextChange}
              maxLength={MAX_USER_NOTE_PROMPT_CHARS}
              multiline
              numberOfLines={5}
              className="min-h-[120px]"
            />
          )}
        </SmoothHeight>
      </View>
    </FormSheet>
  );
});

type MessageProps = Pick<
  TrainingPlanRegenerateSheetProps,
  "next" | "partial" | "synced" | "weekIndex"
>;

function Message({ next, partial, synced, weekIndex: week }: MessageProps) {
  const { t } = useTranslation();
  const regenerate = partial
    ? t("trainings.plan.regeneratePartialMessage", { week })
    : t("trainings.plan.regenerateMessage", { week });
  const sentences = [
    next ? t("trainings.plan.nextWeekMessage", { week }) : regenerate,
    synced && t("trainings.plan.regenerateSyncedHint"),
  ];
  return <MutedText>{sentences.filter(Boolean).join(" ")}</MutedText>;
}
