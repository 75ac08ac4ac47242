type RouteValue = string | number | null | undefined;

/** A link to a screen. What is missing or empty is left out. */
export function buildRoute(path: string, values: Readonly<Record<string, RouteValue>>): string {
  const query = Object.entries(values)
    .filter(([, value]) => value || value === 0)
    .map(([key, value]) => `${key}=${encodeURIComponent(withWholeLetters(String(value)))}`);
  return `${path}?${query.join("&")}`;
}

/** JSON from outside may hold half of an emoji, which no link can carry. */
function withWholeLetters(text: string): string {
  return text.replace(/[\uD800-\uDFFF]/gu, "\uFFFD");
}
