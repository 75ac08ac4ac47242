import { router, useNavigation } from "expo-router";
import DatabaseZap from "lucide-react-native/icons/database-zap";
import FileX from "lucide-react-native/icons/file-x";
import RotateCcw from "lucide-react-native/icons/rotate-ccw";
import UtensilsCrossed from "lucide-react-native/icons/utensils-crossed";
import { useCallback } from "react";
import { type EntryLinks, useEntrySourceDish } from "@/food/dishes/useEntrySourceDish";
import { EditorHeader } from "@/food/editors/EditorHeader";
import { getAddEntryHeaderStyle } from "@/food/editors/headerStyles";
import { logDishUpdateRoute } from "@/food/logDish/logDishUpdateRoute";
import { useHeaderMenu } from "@/ui/header/useHeaderMenu";
import { type MenuAction, useMenuItems } from "@/ui/header/useMenuItems";
import type { AddEntryRouteParams } from "./entryValues";
import { type AddEntryMenuItemKey, getAddEntryMenuItemKeys } from "./getAddEntryMenuItemKeys";
import type { EntryForm } from "./useEntryForm";
import type { EntryFormActions } from "./useEntryFormActions";

interface HeaderOptions {
  params: AddEntryRouteParams;
  form: EntryForm;
  actions: EntryFormActions;
  /** Of the entry that is edited. */
  entryLinks: EntryLinks | null;
}

const MENU: Record<AddEntryMenuItemKey, MenuAction> = {
  restore: { labelKey: "addEntry.restore", Icon: RotateCcw },
  goToDish: { labelKey: "entryDetail.goToDish", Icon: UtensilsCrossed },
  offRefresh: { labelKey: "addEntry.offRefresh.menu", Icon: DatabaseZap },
  discardDraft: { labelKey: "drafts.discardMenu", Icon: FileX, separatorBefore: true },
};

/** Gives the food editor its header, with a menu of what can be done with this food. */
export function useAddEntryHeader({ params, form, actions, entryLinks }: HeaderOptions) {
  const { id } = params;
  const { isSaving, offRefresh } = actions;
  const sourceDish = useEntrySourceDish(entryLinks);
  const keys = getAddEntryMenuItemKeys({
    hasWizardSnapshot: form.hasWizardSnapshot,
    hasSourceDish: id !== undefined && sourceDish !== null,
    barcode: form.barcode,
    locked: form.isLocked,
    offRefreshBusy: offRefresh.busy,
    hasDraft: form.hasDraft,
    pendingDraft: form.pendingDraft !== null,
  });
  const menuItems = useMenuItems(MENU, {
    restore: keys.includes("restore") && form.restoreWizardValues,
    goToDish:
      keys.includes("goToDish") &&
      (() => {
        if (id && sourceDish)
          router.push(logDishUpdateRoute(sourceDish.dishId, id, sourceDish.date));
      }),
    offRefresh: keys.includes("offRefresh") && offRefresh.start,
    discardDraft: keys.includes("discardDraft") && (() => form.discardDraftFlow(router.back)),
  });

  const style = getAddEntryHeaderStyle(params);
  const header = useCallback(
    () => (
      <EditorHeader style={style} menuItems={menuItems} isSaving={isSaving} helpKey="addEntry" />
    ),
    [style, menuItems, isSaving],
  );
  useHeaderMenu(useNavigation(), () => ({ header }));
}
