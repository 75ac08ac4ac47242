/*
 * Takes accounts of the test backend through setting up, using and removing a second factor, and
 * reads the backend's own records to see what took effect. Broken connections are staged by
 * replacing `globalThis.fetch` with a function that throws for one HTTP method, either before or
 * after the request is made.
 */
import { totpCode } from "../../../e2e/backend/totp";
import { backend, connectBackend } from "../testing/connectBackend";
import { loginWithEmail, registerAccount } from "./accountCalls";
import {
  completeMfaChallenge,
  createRecoveryChallenge,
  createTotpChallenge,
  disableSecondFactor,
  enableSecondFactor,
  enrollTotp,
} from "./secondFactor";

const credentials = { email: "ann@example.com", password: "12345678" };

beforeEach(connectBackend);

test("a second factor goes on, off and on again", async () => {
  const { $id } = await registerAccount({ ...credentials, name: "Ann" });
  const account = () => backend.accounts.get($id);
  const { secret } = await enrollTotp();
  await expect(enableSecondFactor("wrong")).rejects.toThrow();
  expect(account()?.mfa).toBe(false);

  // The connection breaks between the calls: the next try goes on with the code typed then.
  const { fetch } = globalThis;
  globalThis.fetch = async (address, options) => {
    // Verifying the code is a PUT and gets through; switching the requirement on is a PATCH and
    // fails. That leaves a verified authenticator that log-ins don't ask for yet.
    if (options?.method === "PATCH") throw new TypeError("Network request failed");
    return fetch(address, options);
  };
  await expect(enableSecondFactor(totpCode(secret))).rejects.toThrow();
  globalThis.fetch = fetch;
  // Verifying again is answered with a 409, which `verifyTotp` ignores, so the call goes on to the
  // step that failed.
  const [recoveryCode = ""] = await enableSecondFactor(totpCode(secret));

  // Until the service has seen a code, it stays as it was.
  expect(await disableSecondFactor()).toBe(false);
  // `mfa` was switched off for the attempt and on again after the refusal.
  expect(account()).toMatchObject({ mfa: true, authenticator: { secret } });
  const { $id: challengeId } = await createTotpChallenge();
  await completeMfaChallenge(challengeId, totpCode(secret));
  expect(await disableSecondFactor()).toBe(true);
  expect(account()).toMatchObject({ mfa: false, authenticator: null });

  await loginWithEmail(credentials);
  const again = await enrollTotp();
  const codes = await enableSecondFactor(totpCode(again.secret));
  expect(codes).not.toContain(recoveryCode);
  await expect(loginWithEmail(credentials)).rejects.toMatchObject({ name: "MfaRequiredError" });
  const recovery = await createRecoveryChallenge();
  // The first round's code must have died when the new ones were made. A wrong answer leaves the
  // challenge open, so the next line can use the same id.
  await expect(completeMfaChallenge(recovery.$id, recoveryCode)).rejects.toThrow();
  await completeMfaChallenge(recovery.$id, `${codes[0]}`);
});

test("a lost answer to the authenticator's removal doesn't lock the user out", async () => {
  const { $id } = await registerAccount({ ...credentials, email: "bea@example.com", name: "Bea" });
  const { secret } = await enrollTotp();
  await enableSecondFactor(totpCode(secret));
  const { $id: challengeId } = await createTotpChallenge();
  await completeMfaChallenge(challengeId, totpCode(secret));

  const { fetch } = globalThis;
  globalThis.fetch = async (address, options) => {
    const reply = await fetch(address, options);
    // It throws after the request was carried out: the authenticator is gone, but the app sees a
    // failure.
    if (options?.method === "DELETE") throw new TypeError("Network request failed");
    return reply;
  };
  // `disableSecondFactor` looks at the factors after the error, finds no authenticator and so
  // leaves `mfa` off.
  expect(await disableSecondFactor()).toBe(true);
  expect(backend.accounts.get($id)).toMatchObject({ mfa: false, authenticator: null });
});
