import { router } from "expo-router";
import { useTranslation } from "react-i18next";
import { AiEstimateReview } from "@/ai/estimate/AiEstimateReview";
import { EstimateReviewFooter } from "@/ai/estimate/EstimateReviewFooter";
import { EstimateTagPicker } from "@/ai/estimate/EstimateTagPicker";
import { useEstimateActions } from "@/ai/estimate/useEstimateActions";
import { LibraryDiffSheet } from "@/food/editors/library/LibraryDiffSheet";
import { ScanDataNotice } from "@/food/scanner/ScanDataNotice";
import { useStayWhileSaving } from "@/ui/forms/useStayWhileSaving";
import { ScreenBody } from "@/ui/screen/ScreenBody";
import { useSystemBack } from "@/ui/screen/useSystemBack";
import type { ImportedEstimate } from "./toLinkEstimate";
import { useImportHeader } from "./useImportHeader";

interface ImportReviewProps {
  imported: ImportedEstimate;
  onChange: (imported: ImportedEstimate) => void;
  tagId: string | null;
  onChangeTag: (tagId: string | null) => void;
  date: string | undefined;
  /** For what was pasted; without it, going back leaves the screen. */
  onBackToPaste?: () => void;
  onError: (message: string) => void;
}

/** A shared or pasted food or dish, to be checked and then logged, kept or taken further. */
export function ImportReview({
  imported,
  onChange,
  tagId,
  onChangeTag,
  date,
  onBackToPaste,
  onError,
}: ImportReviewProps) {
  const { t } = useTranslation();
  const { estimate, source } = imported;
  const actions = useEstimateActions({
    estimate,
    source,
    logDate: date,
    tagId,
    showAlert: onError,
  });
  useImportHeader({ shareUrl: actions.shareUrl, isSaving: actions.saving });
  useSystemBack(onBackToPaste);
  useStayWhileSaving(actions.saving);
  const isSharedDish = source === "link" && estimate.type === "dish";
  return (
    <>
      <ScreenBody
        saving={actions.saving}
        contentClassName="gap-4 p-5 pb-10"
        footer={
          <EstimateReviewFooter
            estimate={estimate}
            actions={actions}
            mainLabel={t(isSharedDish ? "import.confirmDish" : "pasteEstimate.logEntry")}
            onMain={isSharedDish ? actions.saveDish : actions.logEntry}
            logEntryInSheet={isSharedDish}
            onBack={onBackToPaste ?? router.back}
            backAccessibilityLabel={t(onBackToPaste ? "pasteEstimate.editPaste" : "common.cancel")}
          />
        }
      >
        <ScanDataNotice visible={source === "code"} message={t("pasteEstimate.disclaimer")} />
        <EstimateTagPicker value={tagId} onChange={onChangeTag} />
        <AiEstimateReview
          estimate={estimate}
          beforeKcal={actions.beforeKcal}
          targetKcal={actions.targetKcal}
          onChange={(changed) => onChange({ estimate: changed, source })}
        />
      </ScreenBody>
      <LibraryDiffSheet sheet={actions.libraryOffer} />
    </>
  );
}
