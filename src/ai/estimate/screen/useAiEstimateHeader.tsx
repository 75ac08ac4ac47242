import { useNavigation } from "expo-router";
import { useCallback } from "react";
import { useTranslation } from "react-i18next";
import { HeaderActionsRow } from "@/ui/header/HeaderActionsRow";
import { HeaderBackButton } from "@/ui/header/HeaderBackButton";
import { HeaderMenu } from "@/ui/header/HeaderMenu";
import { ScreenHeader } from "@/ui/header/ScreenHeader";
import { ShareLinkButton } from "@/ui/header/ShareLinkButton";
import { useHeaderMenu } from "@/ui/header/useHeaderMenu";
import { HelpButton } from "@/ui/help/HelpButton";

interface AiEstimateHeaderOptions {
  /** Null while there is nothing to share. */
  shareUrl: (() => Promise<string>) | null;
  isSaving: boolean;
}

export function useAiEstimateHeader({ shareUrl, isSaving }: AiEstimateHeaderOptions) {
  const { t } = useTranslation();
  const header = useCallback(
    () => (
      <ScreenHeader
        title={t("aiEstimate.title")}
        left={<HeaderBackButton disabled={isSaving} />}
        right={
          <HeaderActionsRow>
            {shareUrl && (
              <ShareLinkButton accessibilityLabel={t("aiEstimate.share")} buildLinkUrl={shareUrl} />
            )}
            <HelpButton sheetKey="aiEstimate" />
            <HeaderMenu showProfile />
          </HeaderActionsRow>
        }
      />
    ),
    [t, shareUrl, isSaving],
  );
  useHeaderMenu(useNavigation(), () => ({ header }));
}
