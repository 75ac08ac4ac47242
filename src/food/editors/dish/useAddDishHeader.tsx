import { router, useNavigation } from "expo-router";
import FileX from "lucide-react-native/icons/file-x";
import RotateCcw from "lucide-react-native/icons/rotate-ccw";
import Trash2 from "lucide-react-native/icons/trash-2";
import { useCallback } from "react";
import { useTranslation } from "react-i18next";
import { EditorHeader } from "@/food/editors/EditorHeader";
import { getAddDishHeaderStyle, type HeaderStyle } from "@/food/editors/headerStyles";
import { HeaderBackButton } from "@/ui/header/HeaderBackButton";
import { ScreenHeader } from "@/ui/header/ScreenHeader";
import { useHeaderMenu } from "@/ui/header/useHeaderMenu";
import type { MenuItem } from "@/ui/overlays/DropdownMenuHost";
import { useColors } from "@/ui/theme/theme";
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

/** Gives the dish editor its header, or that of the ingredient which is open. */
export function useAddDishHeader({ params, form, actions, wizard }: HeaderOptions) {
  const { isSaving } = actions;
  const style = getAddDishHeaderStyle(params);
  const onCloseIngredient = useOffer(form.editingTempId !== null, wizard.closeIngredient);
  const onRestore = useOffer(form.original !== null, form.restore);
  // An offered draft has a button of its own.
  const onDiscard = useOffer(form.hasDraft && !form.pendingDraft, () =>
    form.discardDraftFlow(router.back),
  );
  const onDelete = useOffer(Boolean(params.id), actions.handleConfirmDelete);
  // The same one until it changes: the form is drawn anew at each keystroke.
  const header = useCallback(
    () =>
      onCloseIngredient ? (
        <IngredientHeader style={style} onClose={onCloseIngredient} />
      ) : (
        <DishHeader {...{ style, isSaving, onRestore, onDiscard, onDelete }} />
      ),
    [style, isSaving, onCloseIngredient, onRestore, onDiscard, onDelete],
  );
  useHeaderMenu(useNavigation(), () => ({ header }));
}

/** The same function as long as it is offered. */
function useOffer(isOffered: boolean, run: () => void): (() => void) | undefined {
  const stable = useStableCallback(run);
  return isOffered ? stable : undefined;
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

interface DishHeaderProps {
  style: HeaderStyle;
  isSaving: boolean;
  /** Each of these adds its item to the menu. */
  onRestore?: () => void;
  onDiscard?: () => void;
  onDelete?: () => void;
}

function DishHeader({ style, isSaving, onRestore, onDiscard, onDelete }: DishHeaderProps) {
  const { t } = useTranslation();
  const { text, dangerStrong } = useColors();
  const restore: MenuItem | undefined = onRestore && {
    label: t("addDish.restore"),
    icon: <RotateCcw size={18} color={text} />,
    onPress: onRestore,
  };
  const discard: MenuItem | undefined = onDiscard && {
    label: t("drafts.discardMenu"),
    icon: <FileX size={18} color={text} />,
    onPress: onDiscard,
    separatorBefore: true,
  };
  const remove: MenuItem | undefined = onDelete && {
    label: t("common.delete"),
    icon: <Trash2 size={18} color={dangerStrong} />,
    onPress: onDelete,
    destructive: true,
    separatorBefore: true,
  };
  return (
    <EditorHeader
      style={style}
      helpKey="addDish"
      menuItems={[restore, discard, remove].filter((item) => item !== undefined)}
      isSaving={isSaving}
    />
  );
}
