import { useState } from "react";
import { createRecoveryChallenge, createTotpChallenge } from "@/cloud/account/secondFactor";

export type MfaChallenge = ReturnType<typeof useMfaChallenge>;

/** Has the service ask for a code. `onRefused` hears when it doesn't: what was there stays. */
export function useMfaChallenge(onRefused: () => void) {
  const [challengeId, setChallengeId] = useState<string | null>(null);
  const [isRecovery, setIsRecovery] = useState(false);
  const [code, setCode] = useState("");

  async function ask(withRecoveryCode: boolean): Promise<void> {
    setCode("");
    try {
      const { $id } = await (withRecoveryCode ? createRecoveryChallenge() : createTotpChallenge());
      setChallengeId($id);
      setIsRecovery(withRecoveryCode);
    } catch {
      onRefused();
    }
  }

  return {
    /** Null while no code is asked for. */
    challengeId,
    /** Whether one of the recovery codes is wanted, in place of the authenticator app's. */
    isRecovery,
    code,
    setCode,
    ask: () => ask(false),
    askForOtherCode: () => ask(!isRecovery),
    end: () => setChallengeId(null),
  };
}
