import { useRef } from "react";
import { useTranslation } from "react-i18next";
import { useDatabase } from "@/db/DatabaseProvider";
import { useAppAlert } from "@/ui/overlays/useAppAlert";
import { useStableCallback } from "@/ui/useStableCallback";
import { fetchRemoteSystemFoods } from "./fetchRemoteSystemFoods";

/** Looks for a newer list of built-in foods when asked to; the alert tells what came of it. */
export function useUpdateSystemFoods() {
  const db = useDatabase();
  const { t } = useTranslation();
  const { alert, showAlert, clearAlert } = useAppAlert();
  const isUpdating = useRef(false);

  const update = useStableCallback(async () => {
    if (isUpdating.current) return;
    isUpdating.current = true;
    const result = await fetchRemoteSystemFoods(db);
    isUpdating.current = false;
    const message =
      result.status === "updated"
        ? t("foodLibrary.systemFoodsUpdated", { count: result.count })
        : t(`foodLibrary.systemFoods${result.status === "error" ? "Error" : "Latest"}`);
    showAlert(message, t("foodLibrary.systemFoodsAlertTitle"));
  });

  return { update, alert, clearAlert };
}
