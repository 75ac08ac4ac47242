import { useTranslation } from "react-i18next";
import { syncSuccessMessage } from "@/cloud/sync/syncSuccessMessage";
import { useSync } from "@/cloud/sync/useSync";
import type { DataCategory } from "@/records/dataCategories";
import { useSaveGuard } from "@/ui/forms/useSaveGuard";
import type { ShowAlert } from "@/ui/overlays/useAppAlert";

/** A sync that tells how it went. */
export function useAccountSync(showAlert: ShowAlert) {
  const { t } = useTranslation();
  const { sync, isSyncing } = useSync();
  const { save: run, isSaving } = useSaveGuard(async (categories?: readonly DataCategory[]) => {
    try {
      const duplicateCount = await sync(categories);
      showAlert(syncSuccessMessage(t, categories ? null : duplicateCount));
    } catch {
      showAlert(t("settings.syncErrorMessage"), t("settings.syncErrorTitle"));
    }
    return false;
  });
  return { sync: run, isSyncing: isSyncing || isSaving };
}
