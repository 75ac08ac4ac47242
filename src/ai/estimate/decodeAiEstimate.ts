import { fromBase64Url } from "@/values/base64url";
import { type EstimateErrorKey, type EstimateResult, readEstimate } from "./readEstimate";

/** Reads the first estimate code in a text. Its format: `readEstimate`. */
export function decodeAiEstimate(text: string): EstimateResult {
  if (text.trim() === "") return failure("empty", "Input is empty.");
  const body = extractTokenBody(text);
  if (!body) return failure("noPrefix", 'No "fenmora1:" token found in the pasted text.');
  if (!BODY.test(body)) return failure("badBase64", "Token body is not valid base64.");

  let json: string;
  try {
    json = new TextDecoder().decode(fromBase64Url(body));
  } catch (error) {
    return failure("badJson", `Base64 decode failed: ${messageOf(error)}`);
  }
  let value: unknown;
  try {
    value = JSON.parse(json);
  } catch (error) {
    return failure("badJson", `JSON parse failed: ${messageOf(error)}`);
  }
  return readEstimate(value);
}

// An AI chat may fence the code or break it into lines. Neither backticks nor quotes are part of it.
const TOKEN = /fenmora1:([a-z0-9+/_=\s-]*)/i;
const BODY = /^[a-z0-9+/_-]+={0,2}$/i;

/** What follows the prefix; null without one. */
function extractTokenBody(text: string): string | null {
  return TOKEN.exec(text)?.[1]?.replace(/\s/g, "") ?? null;
}

function messageOf(error: unknown): string {
  return error instanceof Error ? error.message : String(error);
}

function failure(errorKey: EstimateErrorKey, error: string): EstimateResult {
  return { ok: false, errorKey, error };
}
