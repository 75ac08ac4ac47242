/*
 * Shows the text meant for the AI in a bottom sheet, under a short hint, and leaves the drawing to
 * DietAnalysisPreview. It holds no state: the parent opens and closes it through visible and
 * onClose.
 */
import { useTranslation } from "react-i18next";
import { MutedText } from "@/ui/MutedText";
import { BottomSheet } from "@/ui/overlays/BottomSheet";
import { DietAnalysisPreview } from "./DietAnalysisPreview";
import type { SnapshotSection } from "./splitSnapshotSections";

interface AiPreviewSheetProps {
  visible: boolean;
  sections: readonly SnapshotSection[];
  onClose: () => void;
}

export function AiPreviewSheet({ visible, sections, onClose }: AiPreviewSheetProps) {
  const { t } = useTranslation();
  return (
    <BottomSheet visible={visible} title={t("dietAnalysis.previewTitle")} onClose={onClose}>
      <MutedText className="mb-4">{t("dietAnalysis.previewSheetHint")}</MutedText>
      <DietAnalysisPreview sections={sections} />
    </BottomSheet>
  );
}
