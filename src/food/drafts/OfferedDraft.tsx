import { router } from "expo-router";
import { useState } from "react";
import { DraftBanner } from "./DraftBanner";
import { DraftPreviewSheet } from "./DraftPreviewSheet";
import type { DraftPreview } from "./draftPreview";
import type { DraftOffer } from "./useDraftOffer";

interface OfferedDraftProps {
  visible: boolean;
  form: Pick<DraftOffer<unknown>, "restoreDraft" | "discardDraft" | "discardDraftFlow"> & {
    draftPreview: DraftPreview | null;
  };
}

/** Offers what was left of a form the last time, for the top of its screen. */
export function OfferedDraft({ visible, form }: OfferedDraftProps) {
  const { draftPreview, restoreDraft, discardDraft, discardDraftFlow } = form;
  const [isPreviewOpen, setIsPreviewOpen] = useState(false);
  const closePreview = () => setIsPreviewOpen(false);
  return (
    <>
      <DraftBanner
        visible={visible}
        onPreview={() => setIsPreviewOpen(true)}
        onRestore={restoreDraft}
        onDiscard={discardDraft}
      />
      <DraftPreviewSheet
        visible={isPreviewOpen}
        onClose={closePreview}
        preview={draftPreview}
        canRestore={visible}
        onRestore={() => {
          closePreview();
          restoreDraft();
        }}
        onDiscard={() => {
          closePreview();
          discardDraftFlow(router.back);
        }}
      />
    </>
  );
}
