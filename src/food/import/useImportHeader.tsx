import { useNavigation } from "expo-router";
import { useCallback } from "react";
import { useTranslation } from "react-i18next";
import { HeaderActionsRow } from "@/ui/header/HeaderActionsRow";
import { HeaderBackButton } from "@/ui/header/HeaderBackButton";
import { ScreenHeader } from "@/ui/header/ScreenHeader";
import { ShareLinkButton } from "@/ui/header/ShareLinkButton";
import { useHeaderMenu } from "@/ui/header/useHeaderMenu";
import { HelpButton } from "@/ui/help/HelpButton";

interface ImportHeaderOptions {
  /** For an estimate that is reviewed. */
  shareUrl?: (() => Promise<string>) | null;
  isSaving?: boolean;
}

/** Each view of the import screen gives it the header that suits the view. */
export function useImportHeader({ shareUrl, isSaving }: ImportHeaderOptions = {}) {
  const { t } = useTranslation();
  const header = useCallback(
    () => (
      <ScreenHeader
        title={t("import.title")}
        left={<HeaderBackButton disabled={isSaving} />}
        right={
          <HeaderActionsRow>
            {shareUrl && (
              <ShareLinkButton
                accessibilityLabel={t("pasteEstimate.share")}
                buildLinkUrl={shareUrl}
              />
            )}
            <HelpButton sheetKey="pasteEstimate" />
          </HeaderActionsRow>
        }
      />
    ),
    [t, shareUrl, isSaving],
  );
  useHeaderMenu(useNavigation(), () => ({ header }));
}
