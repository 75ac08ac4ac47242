import { router, useNavigation } from "expo-router";
import type { ParseKeys } from "i18next";
import type { LucideIcon } from "lucide-react-native";
import DatabaseZap from "lucide-react-native/icons/database-zap";
import FileX from "lucide-react-native/icons/file-x";
import RotateCcw from "lucide-react-native/icons/rotate-ccw";
import UtensilsCrossed from "lucide-react-native/icons/utensils-crossed";
import { useCallback } from "react";
import { useTranslation } from "react-i18next";
import { type EntryLinks, useEntrySourceDish } from "@/food/dishes/useEntrySourceDish";
import { EditorHeader } from "@/food/editors/EditorHeader";
import { getAddEntryHeaderStyle, type HeaderStyle } from "@/food/editors/headerStyles";
import { logDishUpdateRoute } from "@/food/logDish/logDishUpdateRoute";
import { useHeaderMenu } from "@/ui/header/useHeaderMenu";
import type { MenuItem } from "@/ui/overlays/DropdownMenuHost";
import { useColors } from "@/ui/theme/theme";
import { useStableCallback } from "@/ui/useStableCallback";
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

  const press: Record<AddEntryMenuItemKey, () => void> = {
    restore: form.restoreWizardValues,
    goToDish: () => {
      if (id && sourceDish) router.push(logDishUpdateRoute(sourceDish.dishId, id, sourceDish.date));
    },
    offRefresh: offRefresh.start,
    discardDraft: () => form.discardDraftFlow(router.back),
  };
  const onPress = useStableCallback((key: AddEntryMenuItemKey) => press[key]());

  const style = getAddEntryHeaderStyle(params);
  const keyList = keys.join();
  // The same one until it changes: the form is drawn anew at each keystroke.
  const header = useCallback(
    () => <AddEntryHeader {...{ style, keyList, isSaving, onPress }} />,
    [style, keyList, isSaving, onPress],
  );
  useHeaderMenu(useNavigation(), () => ({ header }));
}

interface AddEntryHeaderProps {
  style: HeaderStyle;
  /** The keys of the menu's items, with commas between them. */
  keyList: string;
  isSaving: boolean;
  onPress: (key: AddEntryMenuItemKey) => void;
}

function AddEntryHeader({ style, keyList, isSaving, onPress }: AddEntryHeaderProps) {
  const { t } = useTranslation();
  const { text } = useColors();
  const keys = keyList.split(",").filter(Boolean) as AddEntryMenuItemKey[];
  const menuItems = keys.map((key): MenuItem => {
    const { labelKey, Icon } = ITEMS[key];
    return {
      label: t(labelKey),
      icon: <Icon size={18} color={text} />,
      onPress: () => onPress(key),
      separatorBefore: key === "discardDraft",
    };
  });
  return (
    <EditorHeader style={style} helpKey="addEntry" menuItems={menuItems} isSaving={isSaving} />
  );
}

const ITEMS: Record<AddEntryMenuItemKey, { labelKey: ParseKeys; Icon: LucideIcon }> = {
  restore: { labelKey: "addEntry.restore", Icon: RotateCcw },
  goToDish: { labelKey: "entryDetail.goToDish", Icon: UtensilsCrossed },
  offRefresh: { labelKey: "addEntry.offRefresh.menu", Icon: DatabaseZap },
  discardDraft: { labelKey: "drafts.discardMenu", Icon: FileX },
};
