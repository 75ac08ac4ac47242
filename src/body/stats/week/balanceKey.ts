/** Names what a week, or its forecast, comes to: a deficit, a surplus or neither. */
export function balanceKey(of: "week" | "forecast", deficitKcal: number) {
  if (deficitKcal === 0) return `stats.${of}BalanceLabel` as const;
  return deficitKcal > 0
    ? (`stats.${of}DeficitLabel` as const)
    : (`stats.${of}SurplusLabel` as const);
}
