import type { TFunction } from "i18next";
import type { Credentials } from "@/cloud/account/accountCalls";
import {
  enableBiometricLogin,
  isBiometricLoginEnabled,
  isBiometricSupported,
} from "@/cloud/account/biometricLogin";
import { alerts } from "@/platform/alerts";

/** After a log-in with a password, unless the phone already has one behind the fingerprint. */
export async function offerToEnableBiometrics(
  credentials: Credentials,
  t: TFunction,
): Promise<void> {
  if (!isBiometricSupported() || (await isBiometricLoginEnabled())) return;
  const answer = await alerts.show(
    t("auth.enableBiometricTitle"),
    t("auth.enableBiometricMessage"),
    [
      { key: "later", label: t("auth.enableBiometricLater"), isCancel: true },
      { key: "enable", label: t("auth.enableBiometricConfirm") },
    ],
  );
  if (answer === "enable") await enableBiometricLogin(credentials, t("auth.biometricPrompt"));
}
