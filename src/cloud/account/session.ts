import { claimOrphanedRows } from "@/db/sync/syncedRows";
import { setAccountId } from "@/platform/accountId";
import type { Database } from "@/platform/database/database.types";
import { logFailure } from "@/platform/logFailure";
import { queryClient } from "@/platform/network/queryClient";
import { createPersistedStore } from "@/platform/storage/createPersistedStore";
import { isObject } from "@/values/parseObject";
import { readServiceError } from "../appwrite";
import { useSyncStore } from "../sync/useSyncStore";
import { type AccountUser, fetchUser } from "./accountCalls";
import { syncPushTargetForSession } from "./pushTarget";

/**
 * Where the query cache holds the signed-in account: null when nobody is signed in, and nothing until
 * the stored one is read. Only `setSession` writes it.
 */
export const AUTH_SESSION_KEY = ["auth", "session"] as const;

queryClient.setQueryDefaults(AUTH_SESSION_KEY, { staleTime: Infinity, gcTime: Infinity });

interface StoredSession {
  /** As it was last seen, so that the first screen knows it without a network. */
  account: AccountUser | null;
  /** Whether a sign-in was begun whose end the app has not seen: there may be a session after all. */
  isOpening: boolean;
}

export const useStoredSession = createPersistedStore<StoredSession>({
  key: "fenmora-session",
  accept: { account: (account) => account === null || isUser(account) },
  create: () => ({ account: null, isOpening: false }),
});

useStoredSession.subscribe(({ account }) => publish(account));

let changeCount = 0;

/** The signed-in account, outside hooks. */
export function getSession(): AccountUser | null {
  return queryClient.getQueryData<AccountUser | null>(AUTH_SESSION_KEY) ?? null;
}

export function setSession(account: AccountUser | null): void {
  changeCount++;
  // What is in step with one account's cloud says nothing about another's.
  if (account) useSyncStore.getState().startAccount(account.$id);
  useStoredSession.setState({ account, isOpening: false });
}

function publish(account: AccountUser | null) {
  setAccountId(account?.$id ?? null);
  queryClient.setQueryData(AUTH_SESSION_KEY, account);
}

/** After each sign-in: the records that belong to nobody become the account's. */
export async function claimAndSetSession(db: Database, account: AccountUser | null): Promise<void> {
  if (account) await claimOrphanedRows(db, account.$id);
  setSession(account);
  if (account) void syncPushTargetForSession(true);
}

/**
 * Asks the service who is signed in, and gives the answer. Only its word that nobody is ends a
 * session; without an answer the known one stays.
 */
export async function reloadSession(db: Database): Promise<AccountUser | null> {
  const countBefore = changeCount;
  const answer = await fetchUser().catch((error) =>
    readServiceError(error)?.code === 401 ? null : undefined,
  );
  // Who has signed in or out meanwhile is not in this answer.
  if (changeCount !== countBefore) return getSession();
  const account = answer === undefined ? getSession() : answer;
  if (account) {
    await claimOrphanedRows(db, account.$id).catch(logFailure("Claiming records"));
    if (changeCount !== countBefore) return getSession();
  }
  if (answer !== undefined) setSession(answer);
  return account;
}

/** After a failed call: the service may have refused it because the session was ended elsewhere. */
export function reloadRefusedSession(db: Database, error: unknown): void {
  if (readServiceError(error)?.code === 401) void reloadSession(db);
}

/** At the start of the app, after the first screen. */
export async function startSession(db: Database): Promise<void> {
  await useStoredSession.restored;
  if (mayBeSignedIn() && (await reloadSession(db))) await syncPushTargetForSession(true);
}

/** Whether the service is worth asking: who never signed in costs no request. */
export function mayBeSignedIn(): boolean {
  const { account, isOpening } = useStoredSession.getState();
  return account !== null || isOpening;
}

function isUser(value: unknown): boolean {
  return isObject(value) && typeof value.$id === "string" && isObject(value.prefs);
}
