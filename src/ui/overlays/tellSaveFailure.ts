import { i18n } from "@/i18n/i18n";
import { logFailure } from "@/platform/logFailure";
import { showToast } from "./ToastHost";

/** For a change made without a form: `deleteEntry(db, id).catch(tellSaveFailure("deleteEntry"))`. */
export function tellSaveFailure(work: string): (error: unknown) => void {
  return (error) => {
    logFailure(work)(error);
    showToast(i18n.t("common.saveFailed"));
  };
}
