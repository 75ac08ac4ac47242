import { buildRoute } from "@/values/buildRoute";

interface LogDishLink {
  dishId: string;
  /** The entry to update. A new one is logged without it, or when it is gone. */
  entryId: string;
  /** The date that the screen starts with, today without it. */
  date: string;
}

/** How the screen gets it. */
export type LogDishRouteParams = Partial<LogDishLink>;

/** Opens the dish again from which an entry was logged, to update that entry. */
export function logDishUpdateRoute(dishId: string, entryId: string, date: string): string {
  const link: LogDishLink = { dishId, entryId, date };
  return buildRoute("/log-dish", { ...link });
}
