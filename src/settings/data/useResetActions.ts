import { router } from "expo-router";
import { useTranslation } from "react-i18next";
import { useDatabase } from "@/db/live/DatabaseProvider";
import { logFailure } from "@/platform/logFailure";
import { useSaveGuard } from "@/ui/forms/useSaveGuard";
import { confirm } from "@/ui/overlays/confirm";
import { showToast } from "@/ui/overlays/ToastHost";
import { type ResetScope, resetData } from "./resetData";

/** What the texts of each reset begin with. */
export const RESET_SCOPE_KEYS = {
  hints: "settings.resetHints",
  profile: "settings.resetProfile",
  log: "settings.resetLog",
  dishes: "settings.resetDishes",
  events: "settings.resetEvents",
  settings: "settings.resetSettings",
  app: "settings.resetApp",
} as const satisfies Record<ResetScope, string>;

/** Resets what the user confirms. `onClose` closes the sheet where they chose it. */
export function useResetActions(onClose: () => void) {
  const { t } = useTranslation();
  const db = useDatabase();
  const { save: reset, isSaving: isResetting } = useSaveGuard(async (scope: ResetScope) => {
    try {
      await resetData(db, scope);
    } catch (error) {
      logFailure(`Reset of "${scope}"`)(error);
      showToast(t("settings.dataUnchanged"));
      return false;
    }
    onClose();
    return scope === "app" && router.back;
  });

  const run = async (scope: ResetScope) => {
    const key = RESET_SCOPE_KEYS[scope];
    const isConfirmed = await confirm({
      title: t(`${key}ConfirmTitle`),
      message: t(`${key}ConfirmMessage`),
      confirmLabel: t(`${key}ConfirmButton`),
    });
    if (isConfirmed) await reset(scope);
  };
  return { run, isResetting };
}
