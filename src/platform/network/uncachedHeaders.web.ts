/** The option `cache` is enough, and the server would have to allow a header. */
export const uncachedHeaders: Readonly<Record<string, string>> = {};
