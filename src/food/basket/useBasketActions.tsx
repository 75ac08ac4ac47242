import { router } from "expo-router";
import ChefHat from "lucide-react-native/icons/chef-hat";
import Trash2 from "lucide-react-native/icons/trash-2";
import { useTranslation } from "react-i18next";
import { useDatabase } from "@/db/live/DatabaseProvider";
import { useSimulationBasketStore } from "@/diet/basket/useSimulationBasketStore";
import type { ActionSheetItem } from "@/ui/overlays/ActionsSheet";
import { tellSaveFailure } from "@/ui/overlays/tellSaveFailure";
import { useColors } from "@/ui/theme/theme";
import { buildCreateDishUrlFromSimulationItems } from "./buildCreateDishUrlFromSimulationItems";

/** What the basket's menus have in common. */
export function useBasketActions() {
  const { t } = useTranslation();
  const db = useDatabase();
  const { text, dangerStrong } = useColors();
  const hasActiveItems = useSimulationBasketStore(({ items }) =>
    items.some(({ active }) => active),
  );
  const { clear, closeSheet } = useSimulationBasketStore.getState();
  const createDish: ActionSheetItem = {
    label: t("simulation.createDish"),
    icon: <ChefHat size={22} color={text} />,
    onPress: () => {
      const { items } = useSimulationBasketStore.getState();
      const route = buildCreateDishUrlFromSimulationItems(items);
      closeSheet();
      if (route) router.push(route);
    },
    disabled: !hasActiveItems,
  };
  const clearAll: ActionSheetItem = {
    label: t("simulation.clearAll"),
    icon: <Trash2 size={22} color={dangerStrong} />,
    onPress: () => clear(db).catch(tellSaveFailure("Clearing the basket")),
    separatorBefore: true,
  };
  return { createDish, clearAll, hasActiveItems };
}
