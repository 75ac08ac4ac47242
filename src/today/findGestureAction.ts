import { type Href, router } from "expo-router";
import { useUIStore } from "@/diet/day/useUIStore";
import { gestureActionRoute } from "@/records/gestureActions";

/**
 * Opens the screen that the user chose for a gesture, on the day that is shown by then. Undefined
 * for a gesture that leads nowhere.
 */
export function findGestureAction(action: string): (() => void) | undefined {
  const findRoute = () => gestureActionRoute(action, useUIStore.getState().currentDate);
  return findRoute() === null ? undefined : () => router.navigate(findRoute() as Href);
}
