import { useTranslation } from "react-i18next";
import { DraftPreviewSheet } from "@/food/drafts/DraftPreviewSheet";
import type { LibraryOfferSheet } from "./useLibraryDiffOffer";

/** Asks whether a library food takes new values. `useLibraryDiffOffer` keeps what it shows. */
export function LibraryDiffSheet({ sheet }: { sheet: LibraryOfferSheet }) {
  const { t } = useTranslation();
  return (
    <DraftPreviewSheet
      visible={sheet.open}
      preview={sheet.preview}
      title={t("libraryLabel.title")}
      subtitle={sheet.name}
      canRestore
      restoreLabel={t("libraryLabel.accept")}
      discardLabel={t("libraryLabel.discard")}
      onRestore={sheet.update}
      onDiscard={sheet.keep}
      onClose={sheet.cancel}
    />
  );
}
