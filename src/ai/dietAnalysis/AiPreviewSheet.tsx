import { useTranslation } from "react-i18next";
import { Text } from "react-native";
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
      <Text className="mb-4 text-sm leading-5 text-muted">
        {t("dietAnalysis.previewSheetHint")}
      </Text>
      <DietAnalysisPreview sections={sections} />
    </BottomSheet>
  );
}
