import { useRef, useState } from "react";
import { useTranslation } from "react-i18next";
import { showToast } from "@/ui/overlays/ToastHost";

/**
 * What the save button of a form runs. `save` ends by leaving the form, so presses while it runs
 * and after its success do nothing. A failure is shown, and the form can be saved again.
 */
export function useSaveGuard(save: () => Promise<void>) {
  const { t } = useTranslation();
  const isLocked = useRef(false);
  const [isSaving, setIsSaving] = useState(false);

  const saveOnce = async () => {
    if (isLocked.current) return;
    isLocked.current = true;
    setIsSaving(true);
    try {
      await save();
    } catch {
      isLocked.current = false;
      showToast(t("common.saveFailed"));
    }
    setIsSaving(false);
  };
  return { save: saveOnce, isSaving };
}
