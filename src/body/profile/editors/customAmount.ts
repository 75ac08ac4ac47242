/** The amount when it is none of the levels', null otherwise. */
export function customAmount(
  amount: number | null,
  levels: readonly { amount: number }[],
): number | null {
  return levels.some((level) => level.amount === amount) ? null : amount;
}
