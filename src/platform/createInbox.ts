/** Keeps what arrives until somebody listens. Only the latest listener hears of it, and only once. */
export function createInbox<Item>() {
  const waiting: Item[] = [];
  let current: ((item: Item) => void) | null = null;

  return {
    add(item: Item) {
      if (current) current(item);
      else waiting.push(item);
    },
    /** Returns the function that stops listening. */
    listen(listener: (item: Item) => void): () => void {
      current = listener;
      for (const item of waiting.splice(0)) listener(item);
      return () => {
        if (current === listener) current = null;
      };
    },
  };
}
