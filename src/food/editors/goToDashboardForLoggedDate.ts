import { router } from "expo-router";
import { useUIStore } from "@/diet/day/useUIStore";

/** The way out of a form that has logged something: to the Today screen, on that day if given. */
export function goToDashboardForLoggedDate(date?: string): void {
  if (date) useUIStore.getState().setCurrentDate(date);
  router.dismissTo("/(tabs)");
}
