import { addEntryRoute } from "@/food/editors/addEntryRoute";

/** Logs a food again as it is. */
export function buildAddToLogRoute(food: Parameters<typeof addEntryRoute>[0]): string {
  return addEntryRoute(food, { locked: true });
}
