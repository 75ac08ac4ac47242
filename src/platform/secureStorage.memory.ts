import type { SecureStorage } from "./secureStorage.types";

const secrets = new Map<string, string>();

export const secureStorage: SecureStorage = {
  get: async (key) => secrets.get(key) ?? null,
  set: async (key, value) => void secrets.set(key, value),
  remove: async (key) => void secrets.delete(key),
};
