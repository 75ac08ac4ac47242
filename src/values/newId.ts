/** A text id: the milliseconds since 1970, a hyphen and random base-36 digits. */
export function newId(): string {
  return `${Date.now()}-${Math.random().toString(36).slice(2) || "0"}`;
}
