import { router } from "expo-router";

/** The way out of a form that has saved a dish. */
export function goToDishesList(): void {
  router.dismissTo("/(tabs)/dishes");
}
