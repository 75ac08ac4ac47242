/*
 * Keeps accounts and sessions in the maps of the Backend it is handed: adds accounts, opens and
 * ends sessions, and confirms addresses by a secret that travels in a mailed link. Failed checks
 * throw a Refusal before any map is changed. A session holds the Account object itself, so a
 * change to the account shows at once in all its sessions.
 */
import { randomUUID } from "node:crypto";
import { type Account, type Backend, Refusal, type Session } from "./backend.types";
import { emptyCloud } from "./sync";

export function signUp(backend: Backend, body: Record<string, unknown>): Account {
  const email = readText(body, "email").toLowerCase();
  const password = readText(body, "password");
  if (!/^[^@\s]+@[^@\s]+\.[^@\s]+$/.test(email)) throw invalid("email");
  if (password.length < 8) throw invalid("password");
  const id = readText(body, "userId");
  // The caller chooses the id, so a taken one must be refused too, or the new account would
  // replace the old one in the map.
  if (backend.accounts.has(id) || findByEmail(backend, email)) {
    throw new Refusal(409, "user_already_exists", "A user with the same email exists already.");
  }
  const account: Account = {
    id,
    email,
    password,
    name: readText(body, "name"),
    createdAt: new Date().toISOString(),
    prefs: {},
    isVerified: false,
    verificationSecret: null,
    mfa: false,
    authenticator: null,
    recoveryCodes: null,
    cloud: emptyCloud(),
  };
  backend.accounts.set(id, account);
  return account;
}

export function signIn(backend: Backend, body: Record<string, unknown>): Session {
  const account = findByEmail(backend, readText(body, "email").toLowerCase());
  if (!account || account.password !== readText(body, "password")) {
    throw new Refusal(401, "user_invalid_credentials", "The email or the password is wrong.");
  }
  const session: Session = {
    id: randomUUID(),
    account,
    hasSecondFactor: false,
    challenges: new Map(),
    challengePassedAtMs: 0,
  };
  backend.sessions.set(session.id, session);
  return session;
}

/** Phones get push messages for as long as they are signed in. */
export function signOut({ sessions, targets }: Backend, session: Session): void {
  sessions.delete(session.id);
  // A Map may lose entries while it is looped over. Comparing sessions, not accounts, keeps the
  // account's other phones.
  for (const [id, target] of targets) if (target.session === session) targets.delete(id);
}

export function sendVerificationMail(
  { mails }: Backend,
  account: Account,
  body: Record<string, unknown>,
): void {
  const link = new URL(readText(body, "url"));
  // Overwrites the former secret, so only the link in the latest mail works.
  account.verificationSecret = randomUUID();
  link.searchParams.set("userId", account.id);
  link.searchParams.set("secret", account.verificationSecret);
  mails.push({ to: account.email, subject: "Verify your email", link: link.href });
}

export function verifyEmail({ accounts }: Backend, body: Record<string, unknown>): void {
  const account = accounts.get(readText(body, "userId"));
  if (!account) throw new Refusal(404, "user_not_found", "There is no such user.");
  // The first test matters once the secret is null: a body with a null secret would otherwise
  // count as equal.
  if (!account.verificationSecret || account.verificationSecret !== body.secret) {
    throw new Refusal(401, "user_invalid_token", "The link has been used or has expired.");
  }
  // Makes the link work once.
  account.verificationSecret = null;
  account.isVerified = true;
}

export function toUserReply(account: Account): object {
  return {
    $id: account.id,
    $createdAt: account.createdAt,
    $updatedAt: account.createdAt,
    email: account.email,
    name: account.name,
    emailVerification: account.isVerified,
    mfa: account.mfa,
    prefs: account.prefs,
  };
}

export function readText(body: Record<string, unknown>, name: string): string {
  const value = body[name];
  if (typeof value !== "string") throw invalid(name);
  return value;
}

function invalid(name: string): Refusal {
  return new Refusal(400, "general_argument_invalid", `Invalid \`${name}\` param.`);
}

function findByEmail({ accounts }: Backend, email: string): Account | undefined {
  return [...accounts.values()].find((account) => account.email === email);
}
