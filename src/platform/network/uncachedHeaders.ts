/**
 * Together with the option `cache: "no-store"` they keep a reply out of the HTTP cache, which doesn't
 * tell one key from another. The phone's `fetch` doesn't know that option.
 */
export const uncachedHeaders: Readonly<Record<string, string>> = {
  "Cache-Control": "no-cache, no-store",
};
