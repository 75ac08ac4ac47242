/**
 * A stored record in which each part that is missing or of another type than its default has the
 * default. Where that is null, any text or number will do.
 */
export function withDefaults<Fields extends object>(
  stored: Record<string, unknown>,
  defaults: Fields,
): Fields {
  const complete = { ...stored };
  for (const [name, byDefault] of Object.entries(defaults)) {
    if (!isLike(stored[name], byDefault)) complete[name] = byDefault;
  }
  return complete as Fields;
}

function isLike(value: unknown, byDefault: unknown): boolean {
  if (byDefault === null) return typeof value === "string" || typeof value === "number";
  const hasItsType = value !== null && typeof value === typeof byDefault;
  return hasItsType && Array.isArray(value) === Array.isArray(byDefault);
}
