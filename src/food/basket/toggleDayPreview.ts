import { router } from "expo-router";
import { useSimulationBasketStore } from "@/diet/basket/useSimulationBasketStore";
import { useUIStore } from "@/diet/day/useUIStore";
import { todayISO } from "@/values/dates";

/** Shows today together with the basket, or without it again. */
export function toggleDayPreview(): void {
  useUIStore.getState().setCurrentDate(todayISO());
  useSimulationBasketStore.getState().togglePreview();
  router.navigate("/");
}
