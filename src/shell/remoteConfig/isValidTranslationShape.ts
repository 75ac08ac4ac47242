import type { Texts } from "@/i18n/i18n";
import { isObject } from "@/values/parseObject";

const MAX_DEPTH = 8;
/** Would change what every object of the app can do. */
const REFUSED_KEYS = ["__proto__", "constructor", "prototype"];
/** Far more than the app's texts have. Filling in one of twice the length takes four times as long. */
const MAX_LENGTH = 5000;
/** Puts in another text, which may do the same: a few of them would hold up every start for ever. */
const OTHER_TEXT = "$t(";

/** Whether a downloaded value is made like a part of the app's table of texts. */
export function isValidTranslationShape(value: unknown): value is Texts {
  return isObject(value) && hasSoundMembers(value, 1);
}

function isSound(value: unknown, depth: number): boolean {
  if (depth > MAX_DEPTH) return false;
  if (typeof value === "string") return value.length <= MAX_LENGTH && !value.includes(OTHER_TEXT);
  if (Array.isArray(value)) return value.every((element) => isSound(element, depth + 1));
  return isObject(value) && hasSoundMembers(value, depth + 1);
}

function hasSoundMembers(group: Record<string, unknown>, depth: number): boolean {
  return Object.entries(group).every(
    ([key, value]) => !REFUSED_KEYS.includes(key) && isSound(value, depth),
  );
}
