import { router, useNavigation } from "expo-router";
import FileX from "lucide-react-native/icons/file-x";
import RotateCcw from "lucide-react-native/icons/rotate-ccw";
import Trash2 from "lucide-react-native/icons/trash-2";
import { useCallback } from "react";
import { useTranslation } from "react-i18next";
import { EditorHeader } from "@/food/editors/EditorHeader";
import { getAddDishHeaderStyle } from "@/food/editors/headerStyles";
import { HeaderBackButton } from "@/ui/header/HeaderBackButton";
import type { HeaderStyle } from "@/ui/header/ModeHeader";
import { ScreenHeader } from "@/ui/header/ScreenHeader";
import { useHeaderMenu } from "@/ui/header/useHeaderMenu";
import { useMenuItems } from "@/ui/header/useMenuItems";
import { useStableCallback } from "@/ui/useStableCallback";
import type { AddDishRouteParams } from "./dishStart";
import type { DishForm } from "./useDishForm";
import type { DishFormActions } from "./useDishFormActions";
import type { DishWizard } from "./useDishWizard";

interface HeaderOptions {
  params: AddDishRouteParams;
  form: DishForm;
  actions: DishFormActions;
  wizard: DishWizard;
}

const MENU = {
  restore: { labelKey: "addDish.restore", Icon: RotateCcw },
  discard: { labelKey: "drafts.discardMenu", Icon: FileX, separatorBefore: true },
  remove: { labelKey: "common.delete", Icon: Trash2, destructive: true, separatorBefore: true },
} as const;

/** Gives the dish editor its header, or that of the ingredient which is open. */
export function useAddDishHeader({ params, form, actions, wizard }: HeaderOptions) {
  const { isSaving } = actions;
  const style = getAddDishHeaderStyle(params);
  const isIngredientOpen = form.editingTempId !== null;
  const closeIngredient = useStableCallback(wizard.closeIngredient);
  const menuItems = useMenuItems(MENU, {
    restore: form.original !== null && form.restore,
    // An offered draft has a button of its own.
    discard: form.hasDraft && !form.pendingDraft && (() => form.discardDraftFlow(router.back)),
    remove: Boolean(params.id) && actions.handleConfirmDelete,
  });
  const header = useCallback(
    () =>
      isIngredientOpen ? (
        <IngredientHeader style={style} onClose={closeIngredient} />
      ) : (
        <EditorHeader style={style} menuItems={menuItems} isSaving={isSaving} helpKey="addDish" />
      ),
    [style, isSaving, isIngredientOpen, closeIngredient, menuItems],
  );
  useHeaderMenu(useNavigation(), () => ({ header }));
}

function IngredientHeader({ style, onClose }: { style: HeaderStyle; onClose: () => void }) {
  const { t } = useTranslation();
  return (
    <ScreenHeader
      title={t(style.titleKey)}
      detail={t("addDish.editIngredientTitle")}
      left={<HeaderBackButton onPress={onClose} />}
    />
  );
}
