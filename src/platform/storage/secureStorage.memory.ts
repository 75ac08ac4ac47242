import type { SecureStorage } from "./secureStorage.types";

const secrets = new Map<string, { value: string; isGuarded: boolean }>();
let touchesSensor = true;

export const secureStorage: SecureStorage = {
  get: async (key) => {
    const secret = secrets.get(key);
    if (secret?.isGuarded) checkFingerprint();
    return secret?.value ?? null;
  },
  set: async (key, value, prompt) => {
    if (prompt !== undefined) checkFingerprint();
    secrets.set(key, { value, isGuarded: prompt !== undefined });
  },
  remove: async (key) => void secrets.delete(key),
  canAskForFingerprint: () => true,
};

/** Sets whether the user puts a finger on the sensor when asked. */
export function setTouchesSensor(touches: boolean) {
  touchesSensor = touches;
}

function checkFingerprint() {
  if (!touchesSensor) throw new Error("The user has declined");
}
