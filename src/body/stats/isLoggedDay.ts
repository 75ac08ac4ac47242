import type { DayStat } from "@/diet/targets/calcDayStat";

/** Whether the food of the day counts: planned meals of the days to come don't. */
export function isLoggedDay({ isLogged, isFuture }: DayStat): boolean {
  return isLogged && !isFuture;
}
