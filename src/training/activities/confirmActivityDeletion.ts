import { i18n } from "@/i18n/i18n";
import { confirm } from "@/ui/overlays/confirm";

export function confirmActivityDeletion(): Promise<boolean> {
  return confirm({
    title: i18n.t("common.deleteActivityTitle"),
    message: i18n.t("common.deleteActivityMessage"),
    confirmLabel: i18n.t("common.delete"),
  });
}
