import { router } from "expo-router";
import { useEffect, useState } from "react";
import { useTranslation } from "react-i18next";
import { AppwriteAuthError, MfaRequiredError } from "@/cloud/account/accountErrors";
import {
  getBiometricCredentials,
  isBiometricLoginEnabled,
  isBiometricSupported,
} from "@/cloud/account/biometricLogin";
import { useAuth } from "@/cloud/account/useAuth";
import { logFailure } from "@/platform/logFailure";
import { useRunGuard } from "@/ui/forms/useRunGuard";
import type { Leave } from "@/ui/forms/useSaveGuard";
import type { ShowAlert } from "@/ui/overlays/useAppAlert";
import { useMfaChallenge } from "../security/useMfaChallenge";
import { offerToEnableBiometrics } from "./offerToEnableBiometrics";

export interface SignInForm {
  mode: "login" | "register";
  name: string;
  email: string;
  password: string;
}

const EMPTY_FORM: SignInForm = { mode: "login", name: "", email: "", password: "" };
const ERROR_TITLES = {
  login: "auth.loginErrorTitle",
  register: "auth.registerErrorTitle",
} as const;

/** The ways into an account. Each ends where the user came from. */
export function useSignIn(showAlert: ShowAlert) {
  const { t } = useTranslation();
  const auth = useAuth();
  const { run, isSaving: isRunning } = useRunGuard();
  const [form, setForm] = useState(EMPTY_FORM);
  const tellFailure = () => showAlert(t("auth.genericErrorMessage"), t("auth.loginErrorTitle"));
  const mfa = useMfaChallenge(tellFailure);
  const hasBiometricLogin = useHasBiometricLogin();

  async function open(signIn: () => Promise<unknown>): Promise<Leave> {
    try {
      await signIn();
      return router.back;
    } catch (error) {
      if (error instanceof MfaRequiredError) await mfa.ask();
      else {
        const isKnown = error instanceof AppwriteAuthError;
        const message = isKnown ? error.message : t("auth.genericErrorMessage");
        showAlert(message, t(ERROR_TITLES[form.mode]));
      }
      return false;
    }
  }

  async function submit(): Promise<Leave> {
    const { mode, password } = form;
    const credentials = { email: form.email.trim(), password };
    const name = form.name.trim();
    if (!credentials.email || !password || (mode === "register" && !name)) {
      showAlert(t("auth.missingFieldsTitle"));
      return false;
    }
    return open(async () => {
      if (mode === "register") await auth.register({ name, ...credentials });
      else await auth.login(credentials);
      offerToEnableBiometrics(credentials, t).catch(logFailure("Enabling biometric login"));
    });
  }

  async function logInWithBiometrics(): Promise<Leave> {
    // Who doesn't touch the sensor has changed their mind.
    const credentials = await getBiometricCredentials(t("auth.biometricPrompt")).catch(() => null);
    return credentials ? open(() => auth.login(credentials)) : false;
  }

  async function answerChallenge(): Promise<Leave> {
    const otp = mfa.code.trim();
    if (!otp || !mfa.challengeId) return false;
    try {
      const account = await auth.completeMfaChallenge({ challengeId: mfa.challengeId, otp });
      if (account ?? (await auth.refetchSession())) return router.back;
    } catch {
      showAlert(t("auth.mfaInvalidCodeMessage"), t("auth.mfaInvalidCodeTitle"));
      return false;
    }
    // The code was right and is used up, but the account can't be read.
    mfa.end();
    tellFailure();
    return false;
  }

  return {
    isRunning,
    form,
    change: (change: Partial<SignInForm>) => setForm((last) => ({ ...last, ...change })),
    submit: () => run(submit),
    hasBiometricLogin,
    logInWithBiometrics: () => run(logInWithBiometrics),
    mfa,
    answerChallenge: () => run(answerChallenge),
    switchFactor: () => run(() => mfa.askForOtherCode().then(() => false)),
  };
}

/** Whether a password lies behind the fingerprint. */
function useHasBiometricLogin(): boolean {
  const [hasLogin, setHasLogin] = useState(false);
  useEffect(() => {
    if (!isBiometricSupported()) return;
    isBiometricLoginEnabled().then(setHasLogin, logFailure("Looking for a biometric login"));
  }, []);
  return hasLogin;
}
