import { useState } from "react";
import { useTranslation } from "react-i18next";
import { AiEstimateReview } from "@/ai/estimate/AiEstimateReview";
import { EstimateReviewFooter } from "@/ai/estimate/EstimateReviewFooter";
import { EstimateTagPicker } from "@/ai/estimate/EstimateTagPicker";
import type { GeneratedEstimate } from "@/ai/estimate/request/generateAiEstimate";
import { AiEstimateSheet } from "@/ai/estimate/sheet/AiEstimateSheet";
import { LibraryDiffSheet } from "@/food/editors/library/LibraryDiffSheet";
import { ScanDataNotice } from "@/food/scanner/ScanDataNotice";
import { ScreenBody } from "@/ui/screen/ScreenBody";
import { useSystemBack } from "@/ui/screen/useSystemBack";
import { AiEstimatePromptCard } from "./AiEstimatePromptCard";
import type { AiEstimateFlow } from "./useAiEstimate";

interface EstimateResultProps {
  flow: AiEstimateFlow;
  generated: GeneratedEstimate;
}

/** The estimate, to be checked and then logged, kept or taken further. */
export function EstimateResult({ flow, generated }: EstimateResultProps) {
  const { t } = useTranslation();
  const [isEditingPrompt, setIsEditingPrompt] = useState(false);
  const { actions } = flow;
  const { estimate, prompt, libraryCount } = generated;
  useSystemBack(flow.backToDescription);
  return (
    <>
      <ScreenBody
        saving={actions.saving}
        contentClassName="gap-4 p-5 pb-10"
        footer={
          <EstimateReviewFooter
            estimate={estimate}
            actions={actions}
            mainLabel={t("pasteEstimate.logEntry")}
            onMain={actions.logEntry}
            onBack={flow.backToDescription}
            backAccessibilityLabel={t("aiEstimate.editText")}
          />
        }
      >
        <ScanDataNotice visible message={t("pasteEstimate.disclaimer")} />
        <AiEstimatePromptCard
          prompt={prompt}
          libraryCount={libraryCount}
          onEditPrompt={() => setIsEditingPrompt(true)}
        />
        <EstimateTagPicker value={flow.tagId} onChange={flow.setTagId} />
        <AiEstimateReview
          estimate={estimate}
          beforeKcal={actions.beforeKcal}
          targetKcal={actions.targetKcal}
          onChange={flow.changeEstimate}
        />
      </ScreenBody>
      <AiEstimateSheet
        visible={isEditingPrompt}
        onClose={() => setIsEditingPrompt(false)}
        // Without the tab for codes, every estimate has an origin.
        onDecoded={(next, origin) => origin && flow.replace(next, origin)}
        initialText={flow.text}
        photo={flow.photo}
        hideCodeTab
      />
      <LibraryDiffSheet sheet={actions.libraryOffer} />
    </>
  );
}
