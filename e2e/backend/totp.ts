import { createHmac } from "node:crypto";

const STEP_MS = 30_000;
const BASE_32 = "ABCDEFGHIJKLMNOPQRSTUVWXYZ234567";

/** The code that an authenticator app shows for a secret, which is base-32 text. */
export function totpCode(secret: string, timeMs = Date.now()): string {
  const bits = [...secret]
    .map((letter) => BASE_32.indexOf(letter).toString(2).padStart(5, "0"))
    .join("");
  const key = Buffer.from((bits.match(/.{8}/g) ?? []).map((byte) => Number.parseInt(byte, 2)));
  const counter = Buffer.alloc(8);
  counter.writeBigUInt64BE(BigInt(Math.floor(timeMs / STEP_MS)));
  const digest = createHmac("sha1", key).update(counter).digest();
  const offset = (digest.at(-1) ?? 0) & 15;
  const value = digest.readUInt32BE(offset) & 0x7fffffff;
  return String(value % 1_000_000).padStart(6, "0");
}

/** Clocks may differ by one step. */
export function isTotpCode(secret: string, code: string, timeMs = Date.now()): boolean {
  return [-1, 0, 1].some((steps) => totpCode(secret, timeMs + steps * STEP_MS) === code);
}
