/** Empty for whatever is no JSON list. */
export function parseList(text: string | null): unknown[] {
  try {
    const value: unknown = JSON.parse(text ?? "");
    return Array.isArray(value) ? value : [];
  } catch {
    return [];
  }
}
