import { useTranslation } from "react-i18next";
import { useDatabase } from "@/db/live/DatabaseProvider";
import { type DishSummary, deleteAllDishes, deleteDish } from "@/db/tables/dishes";
import { buildBasketArgsFromMacros } from "@/diet/basket/basketArgs";
import { useSimulationBasketStore } from "@/diet/basket/useSimulationBasketStore";
import { toTotals } from "@/records/totals";
import { confirm } from "@/ui/overlays/confirm";
import { tellSaveFailure } from "@/ui/overlays/tellSaveFailure";
import { useStableCallback } from "@/ui/useStableCallback";
import { refreshBasket } from "./refreshBasket";

/** What can be done with the dishes of a list. Each function stays the same one. */
export function useDishActions() {
  const db = useDatabase();
  const { t } = useTranslation();

  const remove = async (dishId: string) => {
    await deleteDish(db, dishId);
    await refreshBasket(db);
  };
  const removeAll = async () => {
    const question = {
      title: t("dishes.removeAllTitle"),
      message: t("dishes.removeAllMessage"),
      confirmLabel: t("dishes.removeAll"),
    };
    if (!(await confirm(question))) return;
    await deleteAllDishes(db);
    await refreshBasket(db);
  };
  const addToBasket = (dish: DishSummary) => {
    const item = buildBasketArgsFromMacros({
      food_name: dish.name,
      quantity: dish.weight,
      totals: toTotals(dish),
      tag_id: dish.default_tag_id,
      dish_id: dish.id,
    });
    return useSimulationBasketStore.getState().add(db, item);
  };

  return {
    onDelete: useStableCallback((dishId: string) => {
      remove(dishId).catch(tellSaveFailure("deleteDish"));
    }),
    removeAll: useStableCallback(() => {
      removeAll().catch(tellSaveFailure("deleteAllDishes"));
    }),
    onAddToSimBasket: useStableCallback((dish: DishSummary) => {
      addToBasket(dish).catch(tellSaveFailure("addToSimulation"));
    }),
  };
}
