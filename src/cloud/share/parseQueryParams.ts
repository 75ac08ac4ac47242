/** The values behind the first "?" of a pasted link, by their names. What can't be read is left out. */
export function parseQueryParams(text: string): Partial<Record<string, string>> {
  const start = text.indexOf("?") + 1;
  if (start === 0) return {};
  return Object.fromEntries(text.slice(start).split("&").flatMap(readPair));
}

function readPair(pair: string): [string, string][] {
  const end = pair.indexOf("=");
  if (end < 0) return [];
  try {
    return [[decodeURIComponent(pair.slice(0, end)), decodeURIComponent(pair.slice(end + 1))]];
  } catch {
    return [];
  }
}
