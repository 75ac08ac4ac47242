import { useTranslation } from "react-i18next";
import { useDatabase } from "@/db/live/DatabaseProvider";
import { useAppAlert } from "@/ui/overlays/useAppAlert";
import { useOneAtATime } from "@/ui/useOneAtATime";
import { useStableCallback } from "@/ui/useStableCallback";
import { fetchRemoteSystemFoods } from "./fetchRemoteSystemFoods";

/** Looks for a newer list of built-in foods when asked to; the alert tells what came of it. */
export function useUpdateSystemFoods() {
  const db = useDatabase();
  const { t } = useTranslation();
  const { alert, showAlert, clearAlert } = useAppAlert();

  const { run } = useOneAtATime(async () => {
    const result = await fetchRemoteSystemFoods(db);
    const message =
      result.status === "updated"
        ? t("foodLibrary.systemFoodsUpdated", { count: result.count })
        : t(`foodLibrary.systemFoods${result.status === "error" ? "Error" : "Latest"}`);
    showAlert(message, t("foodLibrary.systemFoodsAlertTitle"));
  });

  return { update: useStableCallback(run), alert, clearAlert };
}
