import type { AuthenticationFactor, AuthenticatorType } from "react-native-appwrite";
import { readServiceError } from "../appwrite";
import { callService } from "./accountCalls";
import { ChallengeRequiredError } from "./accountErrors";

const TOTP = "totp" as AuthenticatorType & AuthenticationFactor;
const RECOVERY_CODE = "recoverycode" as AuthenticationFactor;

/** "unfinished" when there is an authenticator, but log-ins don't ask for its code. */
type SecondFactor = "off" | "unfinished" | "on";

export function getSecondFactor(): Promise<SecondFactor> {
  return callService(async ({ account }) => {
    const [{ totp }, { mfa }] = await Promise.all([account.listMfaFactors(), account.get()]);
    if (!totp) return "off";
    return mfa ? "on" : "unfinished";
  });
}

/**
 * Ends the setting-up that `enrollTotp` began, and gives the recovery codes. After a failure another
 * call goes on where it stopped.
 */
export async function enableSecondFactor(otp: string): Promise<string[]> {
  await verifyTotp(otp);
  await setMfaEnabled(true);
  return generateRecoveryCodes(otp);
}

/**
 * Gives false when the service first wants a code: once a challenge is passed, another call does it.
 * Until the authenticator is gone, every log-in still asks for its code.
 */
export async function disableSecondFactor(): Promise<boolean> {
  // The service keeps the last authenticator while a second factor is required.
  await setMfaEnabled(false);
  try {
    await disableTotp();
  } catch (error) {
    // With nothing left to make codes, the requirement would lock the user out.
    if ((await listMfaFactors()).totp) {
      await setMfaEnabled(true);
      if (error instanceof ChallengeRequiredError) return false;
      throw error;
    }
  }
  return true;
}

function listMfaFactors(): Promise<{ totp: boolean }> {
  return callService(async ({ account }) => ({ totp: (await account.listMfaFactors()).totp }));
}

/** What an authenticator app needs: the secret to type, and the address that the QR code carries. */
export function enrollTotp(): Promise<{ secret: string; uri: string }> {
  return callService(async ({ account }) => {
    const { secret, uri } = await account.createMfaAuthenticator({ type: TOTP });
    return { secret, uri };
  });
}

/** Resolves for an authenticator that is verified already, whatever the code. */
export function verifyTotp(otp: string): Promise<void> {
  return callService(async ({ account }) => {
    try {
      await account.updateMfaAuthenticator({ type: TOTP, otp });
    } catch (error) {
      if (readServiceError(error)?.code !== 409) throw error;
    }
  });
}

function disableTotp(): Promise<void> {
  return callService(async ({ account }) => {
    await account.deleteMfaAuthenticator({ type: TOTP });
  });
}

function setMfaEnabled(mfa: boolean): Promise<void> {
  return callService(async ({ account }) => {
    await account.updateMFA({ mfa });
  });
}

/**
 * Codes from an earlier time are replaced. For that the service wants a challenge, which `otp` passes
 * unless another one was passed a moment ago.
 */
function generateRecoveryCodes(otp: string): Promise<string[]> {
  return callService(async ({ account }) => {
    try {
      return [...(await account.createMfaRecoveryCodes()).recoveryCodes];
    } catch (error) {
      if (readServiceError(error)?.code !== 409) throw error;
    }
    const renew = async () => [...(await account.updateMfaRecoveryCodes()).recoveryCodes];
    try {
      return await renew();
    } catch (error) {
      if (readServiceError(error)?.type !== "user_challenge_required") throw error;
    }
    const { $id } = await account.createMfaChallenge({ factor: TOTP });
    await account.updateMfaChallenge({ challengeId: $id, otp });
    return renew();
  });
}

export function createTotpChallenge(): Promise<{ $id: string }> {
  return createChallenge(TOTP);
}

export function createRecoveryChallenge(): Promise<{ $id: string }> {
  return createChallenge(RECOVERY_CODE);
}

function createChallenge(factor: AuthenticationFactor): Promise<{ $id: string }> {
  return callService(async ({ account }) => ({
    $id: (await account.createMfaChallenge({ factor })).$id,
  }));
}

export function completeMfaChallenge(challengeId: string, otp: string): Promise<void> {
  return callService(async ({ account }) => {
    await account.updateMfaChallenge({ challengeId, otp });
  });
}
