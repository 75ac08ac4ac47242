import Trash2 from "lucide-react-native/icons/trash-2";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { View } from "react-native";
import { QUESTION_MAX_LENGTH } from "@/ai/prompts/questionMaxLength";
import { FormActionBar } from "@/ui/forms/FormActionBar";
import { FormField } from "@/ui/forms/FormField";
import { useSaveGuard } from "@/ui/forms/useSaveGuard";
import { MutedText } from "@/ui/MutedText";
import { ActionsSheet } from "@/ui/overlays/ActionsSheet";
import { BottomSheet } from "@/ui/overlays/BottomSheet";
import { confirm } from "@/ui/overlays/confirm";
import { startingAfresh } from "@/ui/overlays/startingAfresh";
import { useColors } from "@/ui/theme/theme";

interface SessionNoteSheetProps {
  visible: boolean;
  note: string | null;
  /** Removes the note when the text is empty. */
  onSave: (text: string) => Promise<void>;
  onSaveError: (error: unknown) => void;
  onClose: () => void;
}

export const SessionNoteSheet = startingAfresh(function SessionNoteSheet({
  visible,
  note,
  onSave,
  onSaveError,
  onClose,
}: SessionNoteSheetProps) {
  const { t } = useTranslation();
  const { dangerStrong } = useColors();
  const storedText = note ?? "";
  // Null while it would equal the note: the field then follows the note when it is read again.
  const [typedText, setTypedText] = useState<string | null>(null);
  if (typedText === storedText) setTypedText(null);
  const text = typedText ?? storedText;
  const [isMoreOpen, setIsMoreOpen] = useState(false);
  const { save, isSaving } = useSaveGuard(async (next: string) => {
    try {
      await onSave(next);
    } catch (error) {
      onSaveError(error);
      return false;
    }
    return onClose;
  });
  const confirmDeletion = async () => {
    const isSure = await confirm({
      title: t("trainingAnalysis.noteDeleteTitle"),
      message: t("trainingAnalysis.noteDeleteMessage"),
      confirmLabel: t("common.delete"),
    });
    if (isSure) await save("");
  };
  return (
    <>
      <BottomSheet
        visible={visible}
        title={t("trainingAnalysis.noteTitle")}
        onClose={onClose}
        saving={isSaving}
        footer={
          <FormActionBar
            mainLabel={t("trainingAnalysis.noteSave")}
            mainLoading={isSaving}
            mainDisabled={text.trim() === storedText}
            onMain={() => save(text.trim())}
            onBack={onClose}
            backAccessibilityLabel={t("common.cancel")}
            onMore={note === null ? undefined : () => setIsMoreOpen(true)}
            moreAccessibilityLabel={t("trainingAnalysis.noteMoreActions")}
          />
        }
      >
        <View className="gap-3">
          <FormField
            label={t("trainingAnalysis.noteLabel")}
            placeholder={t("trainingAnalysis.notePlaceholder")}
            value={text}
            onChangeText={setTypedText}
            editable={!isSaving}
            maxLength={QUESTION_MAX_LENGTH}
            multiline
            className="min-h-24"
          />
          <MutedText size="fine">{t("trainingAnalysis.noteNotice")}</MutedText>
        </View>
      </BottomSheet>
      <ActionsSheet
        visible={isMoreOpen}
        title={t("trainingAnalysis.noteTitle")}
        actions={[
          {
            label: t("trainingAnalysis.noteDelete"),
            icon: <Trash2 size={20} color={dangerStrong} />,
            onPress: confirmDeletion,
            disabled: isSaving,
            destructive: true,
          },
        ]}
        onClose={() => setIsMoreOpen(false)}
      />
    </>
  );
});
