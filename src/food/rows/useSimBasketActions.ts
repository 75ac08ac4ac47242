import { useDatabase } from "@/db/live/DatabaseProvider";
import { entryBasketArgs } from "@/diet/basket/basketArgs";
import { useSimulationBasketStore } from "@/diet/basket/useSimulationBasketStore";
import { tellSaveFailure } from "@/ui/overlays/tellSaveFailure";

/** For a `SwipeableEntryRow`: puts its food into the basket, or takes out what came from there. */
export function useSimBasketActions(id: string, food: Parameters<typeof entryBasketArgs>[0]) {
  const db = useDatabase();
  const itemId = useSimulationBasketStore(
    ({ items }) => items.find(({ source_entry_id }) => source_entry_id === id)?.id,
  );
  const { add, remove } = useSimulationBasketStore.getState();
  return {
    inSimBasket: itemId !== undefined,
    onAddToSimBasket: () => {
      add(db, entryBasketArgs(food), id).catch(tellSaveFailure("addToSimulation"));
    },
    onRemoveFromSimBasket: () => {
      if (itemId) remove(db, itemId).catch(tellSaveFailure("removeFromSimulation"));
    },
  };
}
