import { isObject } from "@/values/parseObject";

/**
 * What a downloaded file of the shape `{ version, [field]: { … } }` has for the given keys, still
 * unchecked. A file of another shape has nothing.
 */
export function knownEntries<Key extends string>(
  file: unknown,
  field: string,
  keys: readonly Key[],
): [Key, unknown][] {
  if (!isObject(file) || !isVersion(file.version)) return [];
  const entries = file[field];
  return isObject(entries) ? pickEntries(entries, keys) : [];
}

export function pickEntries<Key extends string>(
  entries: Record<string, unknown>,
  keys: readonly Key[],
): [Key, unknown][] {
  return keys.flatMap((key): [Key, unknown][] =>
    Object.hasOwn(entries, key) ? [[key, entries[key]]] : [],
  );
}

/** Of every downloaded file. */
export function isVersion(value: unknown): boolean {
  return typeof value === "string" && value.length >= 1 && value.length <= 32;
}
