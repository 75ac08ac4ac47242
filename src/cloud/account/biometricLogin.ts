import { secureStorage } from "@/platform/storage/secureStorage";
import { parseObject } from "@/values/parseObject";
import type { Credentials } from "./accountCalls";

const ENABLED = "biometric_login_enabled";
const CREDENTIALS = "biometric_login_credentials";

/** Whether the device can keep a secret that only a fingerprint or a face releases. */
export function isBiometricSupported(): boolean {
  return secureStorage.canAskForFingerprint();
}

export async function isBiometricLoginEnabled(): Promise<boolean> {
  return (await secureStorage.get(ENABLED)) !== null;
}

/** Replaces the credentials of any other account. Rejects when the user doesn't touch the sensor. */
export async function enableBiometricLogin(
  { email, password }: Credentials,
  authenticationPrompt: string,
): Promise<void> {
  await secureStorage.set(CREDENTIALS, JSON.stringify({ email, password }), authenticationPrompt);
  await secureStorage.set(ENABLED, "1");
}

/** Null when there are none. Rejects when the user doesn't touch the sensor. */
export async function getBiometricCredentials(
  authenticationPrompt: string,
): Promise<Credentials | null> {
  const stored = parseObject((await secureStorage.get(CREDENTIALS, authenticationPrompt)) ?? "");
  const { email, password } = stored ?? {};
  return typeof email === "string" && typeof password === "string" ? { email, password } : null;
}

export async function disableBiometricLogin(): Promise<void> {
  await secureStorage.remove(ENABLED);
  await secureStorage.remove(CREDENTIALS);
}
