type RouteValue = string | number | null | undefined;

/** A link to a screen. What is missing or empty is left out. */
export function buildRoute(path: string, values: Readonly<Record<string, RouteValue>>): string {
  const query = Object.entries(values)
    .filter(([, value]) => value || value === 0)
    .map(([key, value]) => `${key}=${encodeURIComponent(String(value))}`);
  return `${path}?${query.join("&")}`;
}
