/*
 * Decides whether a session has shown enough, and manages the authenticator, recovery codes and
 * challenges behind that decision. Factors belong to the account and are shared by its sessions,
 * while challenges and the proof of having passed one belong to a single session. A challenge is
 * created, then passed with a code; that completes the session and for a while permits the steps
 * guarded by requireChallenge.
 */
import { randomBytes, randomUUID } from "node:crypto";
import { readText } from "./accounts";
import { type Account, Refusal, type Session } from "./backend.types";
import { isTotpCode } from "./totp";

const CHALLENGE_LASTS_MS = 30 * 60_000;

/** Whether the session may do what its account may. A verified address counts as another factor. */
export function isWhole({ account, hasSecondFactor }: Session): boolean {
  // With mfa on, a verified address and no second factor shown, the result is false. With neither
  // a verified address nor a verified authenticator it is true, even if recovery codes exist.
  return !account.mfa || hasSecondFactor || !(account.isVerified || hasAuthenticator(account));
}

export function listFactors(account: Account): object {
  return {
    totp: hasAuthenticator(account),
    phone: false,
    email: account.isVerified,
    recoveryCode: account.recoveryCodes !== null,
  };
}

/** The session at hand stays whole. */
export function requireSecondFactor(session: Session, isRequired: boolean): void {
  session.account.mfa = isRequired;
  // The flag on the account affects its other sessions too; without this line the caller's own
  // could be shut out by isWhole at its next request.
  if (isRequired) session.hasSecondFactor = true;
}

export function createAuthenticator({ account }: Session): object {
  // An authenticator that was never verified may be replaced, and its old secret stops counting.
  if (hasAuthenticator(account)) throw alreadyVerified();
  // Each byte stands for one base-32 letter.
  const letters = "ABCDEFGHIJKLMNOPQRSTUVWXYZ234567";
  // 256 is a multiple of 32, so the remainder favours no letter: byte 33 gives index 1, "B". 32
  // letters of 5 bits make a key of 20 bytes.
  const secret = [...randomBytes(32)].map((byte) => letters[byte % 32]).join("");
  account.authenticator = { secret, isVerified: false };
  const label = encodeURIComponent(`Fenmora:${account.email}`);
  return { secret, uri: `otpauth://totp/${label}?secret=${secret}&issuer=Fenmora` };
}

export function verifyAuthenticator(session: Session, otp: string): void {
  const { authenticator } = session.account;
  if (!authenticator) throw noAuthenticator();
  if (authenticator.isVerified) throw alreadyVerified();
  if (!isTotpCode(authenticator.secret, otp)) throw wrongCode();
  authenticator.isVerified = true;
  // The right code has just been shown, so this session need not pass a challenge as well.
  session.hasSecondFactor = true;
}

export function deleteAuthenticator(session: Session): void {
  const { account } = session;
  if (!account.authenticator) throw noAuthenticator();
  requireChallenge(session);
  // The account's mfa must be switched off first, even after a fresh challenge.
  if (account.mfa) {
    throw new Refusal(400, "general_bad_request", "The last authenticator is still required.");
  }
  account.authenticator = null;
}

export function createRecoveryCodes({ account }: Session): object {
  if (account.recoveryCodes) {
    throw new Refusal(409, "user_recovery_codes_already_exists", "There are recovery codes.");
  }
  return newRecoveryCodes(account);
}

export function renewRecoveryCodes(session: Session): object {
  if (!session.account.recoveryCodes) {
    throw new Refusal(404, "user_recovery_codes_not_found", "There are no recovery codes.");
  }
  // Renewing discards the codes that are left, so it takes a recent challenge, unlike the first
  // creation.
  requireChallenge(session);
  return newRecoveryCodes(session.account);
}

export function createChallenge(session: Session, factor: string): object {
  if (factor !== "totp" && factor !== "recoverycode") {
    throw new Refusal(400, "general_argument_invalid", "Invalid `factor` param.");
  }
  const id = randomUUID();
  session.challenges.set(id, factor);
  const now = Date.now();
  return {
    $id: id,
    $createdAt: new Date(now).toISOString(),
    userId: session.account.id,
    expire: new Date(now + CHALLENGE_LASTS_MS).toISOString(),
  };
}

export function passChallenge(session: Session, body: Record<string, unknown>): void {
  const { account, challenges } = session;
  const id = readText(body, "challengeId");
  const factor = challenges.get(id);
  // A wrong code leaves the challenge in the map, so another attempt can use the same id.
  if (!factor || !isRightCode(account, factor, readText(body, "otp"))) throw wrongCode();
  challenges.delete(id);
  session.hasSecondFactor = true;
  // Starts the 30 minutes that requireChallenge allows.
  session.challengePassedAtMs = Date.now();
}

function isRightCode(account: Account, factor: "totp" | "recoverycode", otp: string): boolean {
  // An authenticator still unverified yields no secret, so its codes fail here.
  const secret = hasAuthenticator(account) ? account.authenticator?.secret : undefined;
  if (factor === "totp") return secret !== undefined && isTotpCode(secret, otp);
  if (!account.recoveryCodes?.includes(otp)) return false;
  // Each recovery code works once. Emptying the list leaves an array, not null, so renewal stays
  // possible.
  account.recoveryCodes = account.recoveryCodes.filter((code) => code !== otp);
  return true;
}

function newRecoveryCodes(account: Account): object {
  account.recoveryCodes = Array.from({ length: 6 }, () => randomBytes(5).toString("hex"));
  return { recoveryCodes: account.recoveryCodes };
}

function requireChallenge({ challengePassedAtMs }: Session): void {
  // A new session holds 0, which is far more than 30 minutes ago, so it fails until a challenge is
  // passed.
  if (Date.now() - challengePassedAtMs > CHALLENGE_LASTS_MS) {
    throw new Refusal(401, "user_challenge_required", "A recently passed challenge is required.");
  }
}

function hasAuthenticator({ authenticator }: Account): boolean {
  return authenticator?.isVerified === true;
}

function wrongCode(): Refusal {
  return new Refusal(401, "user_invalid_token", "The code is wrong.");
}

function noAuthenticator(): Refusal {
  return new Refusal(404, "user_authenticator_not_found", "There is no authenticator.");
}

function alreadyVerified(): Refusal {
  return new Refusal(409, "user_authenticator_already_verified", "It is verified already.");
}
