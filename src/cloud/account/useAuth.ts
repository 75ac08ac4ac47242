import { skipToken, useMutation, useQuery } from "@tanstack/react-query";
import { useCallback } from "react";
import { useDatabase } from "@/db/live/DatabaseProvider";
import { queryClient } from "@/platform/network/queryClient";
import {
  type AccountUser,
  type Credentials,
  getCurrentUser,
  loginWithEmail,
  logout,
  registerAccount,
  sendVerificationEmail,
} from "./accountCalls";
import { syncPushTargetForSession } from "./pushTarget";
import { completeMfaChallenge } from "./secondFactor";
import {
  AUTH_SESSION_KEY,
  claimAndSetSession,
  getSession,
  reloadSession,
  setSession,
  useStoredSession,
} from "./session";

export interface Auth {
  /** Null when nobody is signed in. Who needs no more than the id uses `useAccountId`. */
  user: AccountUser | null;
  /** Whether it is still unknown if somebody is signed in. */
  isLoading: boolean;

  /** Rejects with an `MfaRequiredError` when a second factor is to follow. */
  login: (credentials: Credentials) => Promise<AccountUser>;
  isLoggingIn: boolean;
  register: (account: Credentials & { name: string }) => Promise<AccountUser>;
  isRegistering: boolean;
  logout: () => Promise<void>;
  isLoggingOut: boolean;
  resendVerification: () => Promise<void>;
  isResendingVerification: boolean;
  /** Null when the account couldn't be read afterwards. */
  completeMfaChallenge: (answer: {
    challengeId: string;
    otp: string;
  }) => Promise<AccountUser | null>;
  isCompletingMfaChallenge: boolean;

  /** Asks the service again, as after the user has verified the address. Always the same function. */
  refetchSession: () => Promise<AccountUser | null>;
}

/** Who is signed in, and what changes it. The actions reject; `AppwriteAuthError`s can be shown. */
export function useAuth(): Auth {
  const db = useDatabase();
  const { data: user, isPending } = useQuery<AccountUser | null>(
    // The start of the app loads it, after the first screen.
    { queryKey: AUTH_SESSION_KEY, queryFn: skipToken },
    queryClient,
  );

  const [login, isLoggingIn] = useAction((credentials: Credentials) =>
    signIn(() => loginWithEmail(credentials)),
  );
  const [register, isRegistering] = useAction((account: Credentials & { name: string }) =>
    signIn(() => registerAccount(account)),
  );
  const [answerChallenge, isCompletingMfaChallenge] = useAction(
    async ({ challengeId, otp }: { challengeId: string; otp: string }) => {
      await completeMfaChallenge(challengeId, otp);
      const account = await getCurrentUser();
      await claimAndSetSession(db, account);
      // There is one all the same, which the next look at the session finds.
      if (!account) useStoredSession.setState({ isOpening: true });
      return account;
    },
  );
  const [signOut, isLoggingOut] = useAction(async () => {
    await logout();
    setSession(null);
    void syncPushTargetForSession(false);
  });
  const [resendVerification, isResendingVerification] = useAction(sendVerificationEmail);
  const refetchSession = useCallback(() => reloadSession(db), [db]);

  async function signIn(open: () => Promise<AccountUser>): Promise<AccountUser> {
    useStoredSession.setState({ isOpening: true });
    try {
      const account = await open();
      await claimAndSetSession(db, account);
      return account;
    } catch (error) {
      // The session that the phone had before has ended all the same.
      if (getSession()) void reloadSession(db);
      throw error;
    }
  }

  return {
    user: user ?? null,
    isLoading: isPending,
    login,
    isLoggingIn,
    register,
    isRegistering,
    logout: signOut,
    isLoggingOut,
    resendVerification,
    isResendingVerification,
    completeMfaChallenge: answerChallenge,
    isCompletingMfaChallenge,
    refetchSession,
  };
}

function useAction<Input = void, Result = void>(
  run: (input: Input) => Promise<Result>,
): [(input: Input) => Promise<Result>, boolean] {
  // Nothing of a password or a code stays in the cache.
  const { mutateAsync, isPending } = useMutation(
    { mutationFn: (input: Input) => run(input), gcTime: 0 },
    queryClient,
  );
  return [mutateAsync, isPending];
}
