import { useSimulationBasketStore } from "@/diet/basket/useSimulationBasketStore";
import type { Database } from "@/platform/database/database.types";
import { logFailure } from "@/platform/logFailure";

/** For after a change of a dish, which basket items may stand for. That is saved, whatever fails here. */
export function refreshBasket(db: Database): Promise<void> {
  return useSimulationBasketStore.getState().hydrate(db).catch(logFailure("refreshBasket"));
}
