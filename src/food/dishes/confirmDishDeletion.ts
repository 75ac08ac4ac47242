import { i18n } from "@/i18n/i18n";
import { confirm } from "@/ui/overlays/confirm";

export function confirmDishDeletion(): Promise<boolean> {
  return confirm({
    title: i18n.t("common.deleteDishTitle"),
    message: i18n.t("common.deleteDishMessage"),
    confirmLabel: i18n.t("common.delete"),
  });
}
