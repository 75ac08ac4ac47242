import type { SecureStorage } from "./secureStorage.types";

/** A page has no protected place: the secrets lie readable in the browser's own storage. */
export const secureStorage: SecureStorage = {
  get: async (key) => localStorage.getItem(storageKey(key)),
  set: async (key, value) => localStorage.setItem(storageKey(key), value),
  remove: async (key) => localStorage.removeItem(storageKey(key)),
  canAskForFingerprint: () => false,
};

function storageKey(key: string): string {
  return `secure-storage/${key}`;
}
