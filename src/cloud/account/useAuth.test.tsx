/*
 * Drives `useAuth` and the session functions against the test backend and an app database. The
 * outcome is read where the rest of the app would find it: in the session cache, the account id,
 * the stored session and the owners of entries. Several tests cut the connection or change the
 * session behind the app's back, to see which account it then believes in. Calls that change what
 * the hook draws are wrapped in `act`.
 */
import { notifyManager } from "@tanstack/react-query";
import { act, renderHook, waitFor } from "@testing-library/react-native";
import { addEntry } from "@/db/testing/addEntry";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { withDatabase } from "@/db/testing/withDatabase";
import { getAccountId } from "@/platform/accountId";
import type { Database } from "@/platform/database/database.types";
import { setNotificationPermission } from "@/platform/notifications/notifications.memory";
import { keyValueStorage } from "@/platform/storage/keyValueStorage";
import { signOut } from "../../../e2e/backend/accounts";
import { totpCode } from "../../../e2e/backend/totp";
import { useSyncStore } from "../sync/useSyncStore";
import { backend, connectBackend, setOnline } from "../testing/connectBackend";
import { confirmVerification } from "./accountCalls";
import { MfaRequiredError } from "./accountErrors";
import { syncPushTargetForSession } from "./pushTarget";
import { createTotpChallenge, enableSecondFactor, enrollTotp } from "./secondFactor";
import { getSession, reloadSession, setSession, startSession, useStoredSession } from "./session";
import { type Auth, useAuth } from "./useAuth";
import { usePushTargetStore } from "./usePushTargetStore";

const PASSWORD = " 8 letters ";

let db: Database;
/**
 * The holder stays the same while each render replaces `current`, so tests read `auth.current`
 * anew for each call.
 */
let auth: { current: Auth };

// Otherwise a changed session would be drawn a moment later, outside `act`.
notifyManager.setScheduler((draw) => draw());

beforeEach(async () => {
  connectBackend();
  db = await openAppDatabase();
  auth = renderHook(useAuth, { wrapper: withDatabase(db) }).result;
});

// `act` gives no promise that `rejects` could wait for: an async function does.
const register = async (name: string) =>
  act(() => auth.current.register({ name, email: `${name}@example.com`, password: PASSWORD }));
const login = async (name: string, password = PASSWORD) =>
  act(() => auth.current.login({ email: `${name}@example.com`, password }));
/**
 * Sorted by entry id, so that an owner's position tells which entry it belongs to.
 */
const owners = async () =>
  (await db.all<{ user_id: string }>("SELECT user_id FROM entries ORDER BY id")).map(
    ({ user_id }) => user_id,
  );

test("each account gets what nobody owned when it signed in, and a sync of its own", async () => {
  await addEntry(db, { id: "1" });
  const { $id: ann } = await register("ann");
  expect([getAccountId(), await owners()]).toEqual([ann, [ann]]);
  expect(auth.current.user?.name).toBe("ann");

  // Marks ann's account as synced, to see whether the mark outlives a log-out.
  useSyncStore.getState().recordSync("2024-03-05T00:00:00.000Z", 0);
  await act(() => auth.current.logout());
  expect([getAccountId(), getSession()]).toEqual([null, null]);
  await login("ann");
  // The same account id came back, so its sync state was kept.
  expect(useSyncStore.getState().lastSyncedAt).not.toBeNull();

  await act(() => auth.current.logout());
  await addEntry(db, { id: "2" });
  const { $id: bea } = await register("bea");
  expect(await owners()).toEqual([ann, bea]);
  // Another id starts afresh: with ann's time, bea's records would pass for synced already.
  expect(useSyncStore.getState()).toMatchObject({ accountId: bea, lastSyncedAt: null });
});

test("a wrong password doesn't log in as the account that the phone still has", async () => {
  await register("cleo");
  await expect(login("cleo", "wrong")).rejects.toThrow("Invalid email or password.");
  // `loginWithEmail` ends the old session before the service looks at the password, so after the
  // refusal nobody is signed in. The app may learn that after the rejection, hence the wait.
  await waitFor(() => expect(getSession()).toBeNull());
});

test("only the service's word ends a session", async () => {
  const { $id } = await register("dana");
  // Reads the storage itself, because that is what the next start finds.
  const stored = () => keyValueStorage.get("fenmora-session");
  setOnline(false);
  // Being offline gives no answer, which differs from a 401, so the known account stays.
  expect(await act(() => reloadSession(db))).toMatchObject({ $id });
  setOnline(true);

  // The link in the newest mail carries the secret that confirms the address.
  const mail = new URL(`${backend.mails.at(-1)?.link}`).searchParams;
  await confirmVerification({ userId: $id, secret: `${mail.get("secret")}` });
  expect(await act(() => auth.current.refetchSession())).toMatchObject({ emailVerification: true });
  await waitFor(async () => expect(await stored()).toContain('"emailVerification":true'));

  // Ends the sessions on the backend alone; the app knows nothing of it until it asks and gets a
  // 401.
  for (const session of backend.sessions.values()) signOut(backend, session);
  expect(await act(() => reloadSession(db))).toBeNull();
  await waitFor(async () => expect(await stored()).not.toContain($id));
  await act(() => auth.current.logout());
});

test("an answer from before the log-out doesn't sign in again", async () => {
  await register("emma");
  await act(async () => {
    // Not awaited, so that the log-out falls between request and answer. `setSession(null)` leaves
    // the backend's session open, so the answer can still name emma; the raised `changeCount` is
    // what discards it.
    const late = reloadSession(db);
    setSession(null);
    await late;
  });
  expect(getAccountId()).toBeNull();
});

test("a start asks for the account only if there may be one", async () => {
  await register("hana");
  // The app ended before it saw the answer to a sign-in.
  act(() => useStoredSession.setState({ account: null, isOpening: true }));
  // Without an answer, `reloadSession` writes nothing, so `isOpening` stays true and the second
  // start asks again.
  setOnline(false);
  await act(() => startSession(db));
  expect(getSession()).toBeNull();
  setOnline(true);
  await addEntry(db, {});
  await act(() => startSession(db));
  expect(getSession()).toMatchObject({ name: "hana" });
  expect(await owners()).toEqual([getAccountId()]);

  await act(() => auth.current.logout());
  // Forgets the earlier requests, so the check below counts those of the start alone. With no
  // account and no open sign-in, `mayBeSignedIn` is false and nothing is sent.
  jest.mocked(fetch).mockClear();
  await startSession(db);
  expect(fetch).not.toHaveBeenCalled();
});

test("with a second factor, the account is there after its code", async () => {
  await addEntry(db, {});
  const { $id } = await register("fay");
  const { secret } = await enrollTotp();
  await enableSecondFactor(totpCode(secret));
  await act(() => auth.current.logout());

  await expect(login("fay")).rejects.toThrow(MfaRequiredError);
  // The password was right, but a session that waits for its code must not show as signed in.
  expect(getSession()).toBeNull();
  const { $id: challengeId } = await createTotpChallenge();
  const answer = async (otp: string) =>
    act(() => auth.current.completeMfaChallenge({ challengeId, otp }));
  // A wrong code doesn't use up the challenge: the right one passes with the same id.
  await expect(answer("wrong")).rejects.toThrow();
  expect(await answer(totpCode(secret))).toMatchObject({ $id });
  expect(getAccountId()).toBe($id);
});

test("an account that couldn't be read after its code is found at the next start", async () => {
  const { $id } = await register("iris");
  const { secret } = await enrollTotp();
  await enableSecondFactor(totpCode(secret));
  await expect(login("iris")).rejects.toThrow(MfaRequiredError);
  const { $id: challengeId } = await createTotpChallenge();
  const { fetch } = globalThis;
  globalThis.fetch = async (address, options) => {
    // The code travels by PUT and is accepted; only reading the account afterwards, a GET, fails.
    if (options?.method === "GET") throw new TypeError("Network request failed");
    return fetch(address, options);
  };
  const answer = { challengeId, otp: totpCode(secret) };
  expect(await act(() => auth.current.completeMfaChallenge(answer))).toBeNull();
  globalThis.fetch = fetch;
  expect(getSession()).toBeNull();
  // No account is stored here, so the start asks only because `isOpening` still tells of a sign-in
  // without a known end.
  await act(() => startSession(db));
  expect(getSession()).toMatchObject({ $id });
});

test("the account sends push messages to the phone's present token while it is signed in", async () => {
  const target = () => backend.targets.get(`${usePushTargetStore.getState().targetId}`);
  // Without a stored id the phone counts as never registered.
  usePushTargetStore.getState().setTargetId(null);
  setNotificationPermission(false);
  await register("gwen");
  await act(() => syncPushTargetForSession(true));
  // Without permission, registering stops before an id is made, so there is no target to find.
  expect(target()).toBeUndefined();

  setNotificationPermission(true);
  await login("gwen");
  await waitFor(() => expect(target()).toBeDefined());
  // The spread lets the destructuring cope with an undefined target.
  const { identifier } = { ...target() };
  await act(() => syncPushTargetForSession(true));
  // The target exists by now, so creating it meets a 409 and the update puts the new token in its
  // place.
  expect(target()?.identifier).not.toBe(identifier);
});
