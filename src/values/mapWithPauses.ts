const ITEMS_BETWEEN_PAUSES = 500;

// Tests that stop the clock have no need to know that somebody pauses.
const { setTimeout } = globalThis;

/** Maps a list of any length without holding up what the user does meanwhile. */
export async function mapWithPauses<Item, Result>(
  items: readonly Item[],
  map: (item: Item) => Result,
): Promise<Result[]> {
  const results: Result[] = [];
  for (const item of items) {
    if (results.length > 0 && results.length % ITEMS_BETWEEN_PAUSES === 0) {
      await new Promise<void>((resolve) => setTimeout(resolve, 0));
    }
    results.push(map(item));
  }
  return results;
}
