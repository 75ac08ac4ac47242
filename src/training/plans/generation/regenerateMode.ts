/** How much of a week is planned again: a week that has begun keeps its past days. */
export function regenerateMode(
  weekStart: string,
  weekEnd: string,
  today: string,
): "full" | "partial" | "none" {
  if (today <= weekStart) return "full";
  return today <= weekEnd ? "partial" : "none";
}
