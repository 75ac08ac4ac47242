import { type Href, router, useNavigation } from "expo-router";
import Pencil from "lucide-react-native/icons/pencil";
import Trash2 from "lucide-react-native/icons/trash-2";
import UtensilsCrossed from "lucide-react-native/icons/utensils-crossed";
import { useCallback } from "react";
import { useTranslation } from "react-i18next";
import { logDishUpdateRoute } from "@/food/logDish/logDishUpdateRoute";
import { HeaderBackButton } from "@/ui/header/HeaderBackButton";
import { ScreenHeader } from "@/ui/header/ScreenHeader";
import { useHeaderMenu } from "@/ui/header/useHeaderMenu";
import { DropdownMenu } from "@/ui/overlays/DropdownMenu";
import type { MenuItem } from "@/ui/overlays/DropdownMenuHost";
import { useColors } from "@/ui/theme/theme";
import { useStableCallback } from "@/ui/useStableCallback";
import type { EntryDetail } from "./useEntryDetail";

/** Gives the details their header, with a menu of what can be changed. */
export function useEntryDetailHeader(detail: EntryDetail, onDelete: () => void) {
  const { id, editRoute, sourceDish, canChange } = detail;
  const edit = useStableCallback(() => router.push(editRoute as Href));
  const goToDish = useStableCallback(() => {
    if (sourceDish) router.push(logDishUpdateRoute(sourceDish.dishId, id, sourceDish.date) as Href);
  });
  const remove = useStableCallback(onDelete);
  const canEdit = editRoute !== undefined;
  const hasDish = sourceDish !== null;
  const header = useCallback(
    () => (
      <DetailHeader
        onEdit={canEdit ? edit : undefined}
        onGoToDish={hasDish ? goToDish : undefined}
        onDelete={canChange ? remove : undefined}
      />
    ),
    [canEdit, hasDish, canChange, edit, goToDish, remove],
  );
  useHeaderMenu(useNavigation(), () => ({ header }));
}

/** Each handler shows its item of the menu. */
interface DetailHeaderProps {
  onEdit?: () => void;
  onGoToDish?: () => void;
  onDelete?: () => void;
}

function DetailHeader({ onEdit, onGoToDish, onDelete }: DetailHeaderProps) {
  const { t } = useTranslation();
  const { text, dangerStrong } = useColors();
  const items: MenuItem[] = [];
  if (onEdit) {
    items.push({
      label: t("common.edit"),
      icon: <Pencil size={18} color={text} />,
      onPress: onEdit,
    });
  }
  if (onGoToDish) {
    items.push({
      label: t("entryDetail.goToDish"),
      icon: <UtensilsCrossed size={18} color={text} />,
      onPress: onGoToDish,
    });
  }
  if (onDelete) {
    items.push({
      label: t("common.delete"),
      icon: <Trash2 size={18} color={dangerStrong} />,
      onPress: onDelete,
      destructive: true,
      separatorBefore: true,
    });
  }
  return (
    <ScreenHeader
      title={t("entryDetail.title")}
      left={<HeaderBackButton />}
      right={items.length > 0 && <DropdownMenu items={items} />}
    />
  );
}
