import { useTranslation } from "react-i18next";
import { View } from "react-native";
import { Button } from "@/ui/Button";
import { BottomSheet } from "@/ui/overlays/BottomSheet";
import { useLastGiven } from "@/ui/useLastGiven";
import { DraftChanges } from "./DraftChanges";
import type { DraftPreview } from "./draftPreview";

interface DraftPreviewSheetProps {
  visible: boolean;
  onClose: () => void;
  preview: DraftPreview | null;
  /** Whether there is an offer that can be taken. */
  canRestore: boolean;
  onRestore: () => void;
  onDiscard: () => void;
  title?: string;
  subtitle?: string;
  restoreLabel?: string;
  discardLabel?: string;
}

/** Lists what a draft would change. */
export function DraftPreviewSheet({
  visible,
  onClose,
  preview,
  canRestore,
  onRestore,
  onDiscard,
  title,
  subtitle,
  restoreLabel,
  discardLabel,
}: DraftPreviewSheetProps) {
  const { t } = useTranslation();
  // What was shown stays while the sheet slides away.
  const shownPreview = useLastGiven(visible ? preview : null);
  const hasRestore = useLastGiven(visible ? canRestore : null);
  return (
    <BottomSheet
      visible={visible && preview !== null}
      title={title ?? t("drafts.preview.title")}
      onClose={onClose}
      footer={
        <View className="flex-row gap-3">
          <Button
            className="flex-1"
            variant="secondary"
            label={discardLabel ?? t("drafts.banner.discard")}
            onPress={onDiscard}
          />
          {hasRestore && (
            <Button
              className="flex-1"
              label={restoreLabel ?? t("drafts.banner.restore")}
              onPress={onRestore}
            />
          )}
        </View>
      }
    >
      {shownPreview && <DraftChanges preview={shownPreview} subtitle={subtitle} />}
    </BottomSheet>
  );
}
