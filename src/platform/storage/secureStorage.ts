import * as SecureStore from "expo-secure-store";
import type { SecureStorage } from "./secureStorage.types";

export const secureStorage: SecureStorage = {
  get: (key, prompt) => SecureStore.getItemAsync(key, behindFingerprint(prompt)),
  set: (key, value, prompt) => SecureStore.setItemAsync(key, value, behindFingerprint(prompt)),
  remove: (key) => SecureStore.deleteItemAsync(key),
  canAskForFingerprint: () => SecureStore.canUseBiometricAuthentication(),
};

function behindFingerprint(prompt?: string): SecureStore.SecureStoreOptions {
  return prompt === undefined ? {} : { requireAuthentication: true, authenticationPrompt: prompt };
}
