import type { Shares } from "./share";
import type { Cloud } from "./sync";

/** Everything that the stand-in for the account service remembers. */
export interface Backend {
  accounts: Map<string, Account>;
  sessions: Map<string, Session>;
  /** Newest last. */
  mails: Mail[];
  /** Phones that get push messages, by their ids. */
  targets: Map<string, Target>;
  shares: Shares;
}

export interface Account {
  id: string;
  email: string;
  password: string;
  name: string;
  createdAt: string;
  prefs: Record<string, unknown>;
  isVerified: boolean;
  /** Stands in the last verification mail. */
  verificationSecret: string | null;
  /** Whether a log-in takes more than the password. */
  mfa: boolean;
  authenticator: { secret: string; isVerified: boolean } | null;
  recoveryCodes: string[] | null;
  cloud: Cloud;
}

export interface Session {
  id: string;
  account: Account;
  /** Whether more than the password was shown. */
  hasSecondFactor: boolean;
  challenges: Map<string, "totp" | "recoverycode">;
  challengePassedAtMs: number;
}

export interface Mail {
  to: string;
  subject: string;
  link: string;
}

export interface Target {
  session: Session;
  identifier: string;
  topics: Set<string>;
}

/** A refusal in the form that the service's library expects. */
export class Refusal extends Error {
  constructor(
    readonly code: number,
    readonly type: string,
    message: string,
  ) {
    super(message);
  }
}
