import type { KeyValueStorage } from "./keyValueStorage.types";

const values = new Map<string, string>();

export const keyValueStorage: KeyValueStorage = {
  get: async (key) => values.get(key) ?? null,
  set: async (key, value) => void values.set(key, value),
  remove: async (key) => void values.delete(key),
};
