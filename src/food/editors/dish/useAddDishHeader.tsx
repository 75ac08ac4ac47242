import { useNavigation } from "expo-router";
import FileX from "lucide-react-native/icons/file-x";
import RotateCcw from "lucide-react-native/icons/rotate-ccw";
import Trash2 from "lucide-react-native/icons/trash-2";
import { useTranslation } from "react-i18next";
import { getAddDishHeaderStyle } from "@/food/editors/headerStyles";
import { ModeHeader } from "@/food/editors/ModeHeader";
import { HeaderActionsRow } from "@/ui/header/HeaderActionsRow";
import { HeaderBackButton } from "@/ui/header/HeaderBackButton";
import { ScreenHeader } from "@/ui/header/ScreenHeader";
import { useHeaderMenu } from "@/ui/header/useHeaderMenu";
import { HelpButton } from "@/ui/help/HelpButton";
import { DropdownMenu } from "@/ui/overlays/DropdownMenu";
import type { MenuItem } from "@/ui/overlays/DropdownMenuHost";
import { useColors } from "@/ui/theme/theme";
import type { AddDishRouteParams } from "./dishStart";
import type { DishForm } from "./useDishForm";
import type { DishFormActions } from "./useDishFormActions";
import type { DishWizard } from "./useDishWizard";

interface HeaderOptions {
  params: AddDishRouteParams;
  form: DishForm;
  actions: DishFormActions;
  wizard: DishWizard;
  onDiscardDraft: () => void;
}

/** Gives the dish editor its header, or that of the ingredient which is open. */
export function useAddDishHeader(options: HeaderOptions) {
  const { params, form, wizard } = options;
  const { t } = useTranslation();
  const items = useMenuItems(options);
  const style = getAddDishHeaderStyle(params);

  useHeaderMenu(useNavigation(), () => ({
    header: () =>
      form.editingTempId !== null ? (
        <ScreenHeader
          title={t(style.titleKey)}
          detail={t("addDish.editIngredientTitle")}
          left={<HeaderBackButton onPress={wizard.closeIngredient} />}
        />
      ) : (
        <ModeHeader
          style={style}
          left={<HeaderBackButton />}
          right={
            <HeaderActionsRow>
              <HelpButton sheetKey="addDish" />
              {items.length > 0 && <DropdownMenu items={items} />}
            </HeaderActionsRow>
          }
        />
      ),
  }));
}

function useMenuItems({ params, form, actions, onDiscardDraft }: HeaderOptions): MenuItem[] {
  const { t } = useTranslation();
  const { text, dangerStrong } = useColors();
  const restore: MenuItem = {
    label: t("addDish.restore"),
    icon: <RotateCcw size={18} color={text} />,
    onPress: form.restore,
  };
  const discard: MenuItem = {
    label: t("drafts.discardMenu"),
    icon: <FileX size={18} color={text} />,
    onPress: onDiscardDraft,
    separatorBefore: true,
  };
  const remove: MenuItem = {
    label: t("common.delete"),
    icon: <Trash2 size={18} color={dangerStrong} />,
    onPress: actions.handleConfirmDelete,
    destructive: true,
    separatorBefore: true,
  };
  return [
    ...(form.original ? [restore] : []),
    // An offered draft has a button of its own.
    ...(form.hasDraft && !form.pendingDraft ? [discard] : []),
    ...(params.id ? [remove] : []),
  ];
}
