/*
 * Stores a payload under a random id and gives it back until 30 days have passed. Both operations
 * enter through answerShare, which picks one by op and answers with a status instead of throwing.
 */
import { randomInt } from "node:crypto";

const LIFETIME_MS = 30 * 24 * 60 * 60 * 1000;
const LETTERS = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789";

interface StoredShare {
  type: string;
  payload: string;
  /** Milliseconds since 1970. */
  expiresAt: number;
}

export type Shares = Map<string, StoredShare>;

interface ShareRequest {
  op?: unknown;
  id?: unknown;
  type?: unknown;
  payload?: unknown;
}

/** The function that keeps what short links lead to, sealed as it came. */
export function answerShare(
  shares: Shares,
  { op, id, type, payload }: ShareRequest,
  now = Date.now(),
): { status: number; body: object } {
  if (op === "create" && typeof type === "string" && typeof payload === "string") {
    // The bound of randomInt is exclusive, so each index falls within the 62 letters.
    const newId = Array.from({ length: 8 }, () => LETTERS[randomInt(LETTERS.length)]).join("");
    shares.set(newId, { type, payload, expiresAt: now + LIFETIME_MS });
    return { status: 200, body: { id: newId } };
  }
  if (op !== "resolve" || typeof id !== "string") return { status: 400, body: {} };
  const share = shares.get(id);
  if (!share) return { status: 404, body: {} };
  // Expired shares stay in the map, which lets 410 be told from 404 for an unknown id. The exact
  // moment of expiry counts as expired.
  if (share.expiresAt <= now) return { status: 410, body: {} };
  return { status: 200, body: { type: share.type, payload: share.payload } };
}
