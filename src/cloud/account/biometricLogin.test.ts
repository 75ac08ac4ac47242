/*
 * Stores credentials behind a simulated sensor that the test switches on and off, and checks that
 * enabling, reading and disabling agree about whether they are there.
 */
import { setTouchesSensor } from "@/platform/storage/secureStorage.memory";
import {
  disableBiometricLogin,
  enableBiometricLogin,
  getBiometricCredentials,
  isBiometricLoginEnabled,
} from "./biometricLogin";

test("credentials are kept and released only by a fingerprint", async () => {
  const credentials = { email: "ann@example.com", password: " typed so " };
  setTouchesSensor(false);
  // The credentials are written before the enabled flag, so a refused touch leaves the flag unset.
  await expect(enableBiometricLogin(credentials, "Log in")).rejects.toThrow();
  expect(await isBiometricLoginEnabled()).toBe(false);

  setTouchesSensor(true);
  await enableBiometricLogin(credentials, "Log in");
  expect(await isBiometricLoginEnabled()).toBe(true);
  // The spaces around the password must survive the JSON round trip.
  expect(await getBiometricCredentials("Log in")).toEqual(credentials);
  setTouchesSensor(false);
  await expect(getBiometricCredentials("Log in")).rejects.toThrow();

  await disableBiometricLogin();
  expect(await isBiometricLoginEnabled()).toBe(false);
  expect(await getBiometricCredentials("Log in")).toBeNull();
});
