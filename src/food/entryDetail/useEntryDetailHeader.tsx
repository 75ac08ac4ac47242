import { router, useNavigation } from "expo-router";
import Pencil from "lucide-react-native/icons/pencil";
import Trash2 from "lucide-react-native/icons/trash-2";
import UtensilsCrossed from "lucide-react-native/icons/utensils-crossed";
import { useCallback } from "react";
import { useTranslation } from "react-i18next";
import { buildEntryShareUrl } from "@/cloud/share/buildShareUrl";
import { logDishUpdateRoute } from "@/food/logDish/logDishUpdateRoute";
import { HeaderActionsRow } from "@/ui/header/HeaderActionsRow";
import { HeaderBackButton } from "@/ui/header/HeaderBackButton";
import { ScreenHeader } from "@/ui/header/ScreenHeader";
import { ShareLinkButton } from "@/ui/header/ShareLinkButton";
import { useHeaderMenu } from "@/ui/header/useHeaderMenu";
import { useMenuItems } from "@/ui/header/useMenuItems";
import { DropdownMenu } from "@/ui/overlays/DropdownMenu";
import { useStableCallback } from "@/ui/useStableCallback";
import type { EntryDetail } from "./useEntryDetail";

const MENU = {
  edit: { labelKey: "common.edit", Icon: Pencil },
  goToDish: { labelKey: "entryDetail.goToDish", Icon: UtensilsCrossed },
  remove: { labelKey: "common.delete", Icon: Trash2, destructive: true, separatorBefore: true },
} as const;

/** Gives the details their header, with a menu of what can be changed. */
export function useEntryDetailHeader(detail: EntryDetail, onDelete: () => void) {
  const { t } = useTranslation();
  const { id, editRoute, sourceDish, canChange, sharedEntry } = detail;
  const buildLinkUrl = useStableCallback(() => buildEntryShareUrl(sharedEntry));
  const items = useMenuItems(MENU, {
    edit: editRoute !== undefined && (() => router.push(editRoute)),
    goToDish:
      sourceDish && (() => router.push(logDishUpdateRoute(sourceDish.dishId, id, sourceDish.date))),
    remove: canChange && onDelete,
  });
  const header = useCallback(
    () => (
      <ScreenHeader
        title={t("entryDetail.title")}
        left={<HeaderBackButton />}
        right={
          <HeaderActionsRow>
            <ShareLinkButton
              accessibilityLabel={t("entryDetail.share")}
              buildLinkUrl={buildLinkUrl}
            />
            {items.length > 0 && <DropdownMenu items={items} />}
          </HeaderActionsRow>
        }
      />
    ),
    [t, items, buildLinkUrl],
  );
  useHeaderMenu(useNavigation(), () => ({ header }));
}
