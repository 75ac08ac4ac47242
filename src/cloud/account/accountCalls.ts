import type { Models } from "react-native-appwrite";
import { appLink } from "@/platform/appLink";
import { logFailure } from "@/platform/logFailure";
import { type Appwrite, appwrite, readServiceError } from "../appwrite";
import { AppwriteAuthError, MfaRequiredError, toAuthError } from "./accountErrors";
import { verifyLinkBase } from "./verifyLinkBase";

export interface AccountUser {
  /** Stands in the `user_id` of every record that the account owns. */
  $id: string;
  email: string;
  /** May be empty. */
  name: string;
  emailVerification: boolean;
  $createdAt: string;
  prefs: Readonly<Record<string, unknown>>;
}

export interface Credentials {
  email: string;
  password: string;
}

/** Signs up and in, and has the verification mail sent. */
export function registerAccount({
  name,
  ...credentials
}: Credentials & { name: string }): Promise<AccountUser> {
  return callService(async ({ account, ID }) => {
    await endSession(account);
    await account.create({ userId: ID.unique(), ...credentials, name });
    await account.createEmailPasswordSession(credentials);
    const user = toUser(await account.get());
    await sendVerificationEmail().catch(logFailure("Sending the verification mail"));
    return user;
  });
}

/** Rejects with an `MfaRequiredError` when the account has a second factor: a challenge goes on. */
export async function loginWithEmail(credentials: Credentials): Promise<AccountUser> {
  await callService(async ({ account }) => {
    await endSession(account);
    await account.createEmailPasswordSession(credentials);
  });
  const user = await checkSessionOrMfa();
  if (!user) throw new AppwriteAuthError();
  return user;
}

/** With a session in place, the service would neither open another one nor look at a password. */
async function endSession(account: Appwrite["account"]): Promise<void> {
  await account.deleteSession({ sessionId: "current" }).catch(ignoreCode(401));
}

async function checkSessionOrMfa(): Promise<AccountUser | null> {
  try {
    return await fetchUser();
  } catch (error) {
    if (readServiceError(error)?.type === "user_more_factors_required") {
      throw new MfaRequiredError();
    }
    return null;
  }
}

/** Null for every failure, too. The session that the app knows of is in `getSession`. */
export function getCurrentUser(): Promise<AccountUser | null> {
  return fetchUser().catch(() => null);
}

/** Rejects as the service does. */
export async function fetchUser(): Promise<AccountUser> {
  const { account } = await appwrite();
  return toUser(await account.get());
}

/** A session that has ended already is no failure. */
export function logout(): Promise<void> {
  return callService(({ account }) => endSession(account));
}

export function sendVerificationEmail(): Promise<void> {
  return callService(async ({ account }) => {
    await account.createEmailVerification({ url: verificationRedirectUrl() });
  });
}

/** Works whoever is signed in here, if anybody is. */
export function confirmVerification(link: { userId: string; secret: string }): Promise<void> {
  return callService(async ({ account }) => {
    await account.updateEmailVerification(link);
  });
}

/** Where the link in the mail leads; the service adds `userId` and `secret`. */
export function verificationRedirectUrl(): string {
  return verifyLinkBase() ?? appLink("verify");
}

export async function getCommunityOptIn(): Promise<boolean> {
  const { account } = await appwrite();
  return (await account.getPrefs()).communityOptIn === true;
}

export async function setCommunityOptIn(communityOptIn: boolean): Promise<void> {
  const { account } = await appwrite();
  const prefs = copy(await account.getPrefs());
  await account.updatePrefs({ prefs: { ...prefs, communityOptIn } });
}

/** A target that exists gets the phone's present token. */
export function registerPushTarget(targetId: string, identifier: string): Promise<void> {
  return callService(async ({ account }) => {
    try {
      await account.createPushTarget({ targetId, identifier });
    } catch (error) {
      if (readServiceError(error)?.code !== 409) throw error;
      await account.updatePushTarget({ targetId, identifier });
    }
  });
}

export function unregisterPushTarget(targetId: string): Promise<void> {
  return callService(async ({ account }) => {
    await account.deletePushTarget({ targetId }).catch(ignoreCode(404));
  });
}

/** Every failure becomes an `AppwriteAuthError`. */
export async function callService<Result>(
  run: (service: Appwrite) => Promise<Result>,
): Promise<Result> {
  try {
    return await run(await appwrite());
  } catch (error) {
    throw toAuthError(error);
  }
}

function ignoreCode(code: number): (error: unknown) => void {
  return (error) => {
    if (readServiceError(error)?.code !== code) throw error;
  };
}

function toUser(reply: Models.User): AccountUser {
  const { $id, email, name, emailVerification, $createdAt, prefs } = copy(reply);
  return { $id, email, name, emailVerification, $createdAt, prefs: prefs ?? {} };
}

/** Replies carry a function of their own, which must neither be kept nor sent back. */
function copy<Reply>(reply: Reply): Reply {
  return JSON.parse(JSON.stringify(reply));
}
