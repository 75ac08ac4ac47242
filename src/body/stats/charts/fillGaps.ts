/** A missing value is as the one before it, or as the first one there is. Without any it is 0. */
export function fillGaps(values: readonly (number | null)[]): number[] {
  let last = values.find((value) => value !== null) ?? 0;
  return values.map((value) => {
    last = value ?? last;
    return last;
  });
}
