import type { ParseKeys } from "i18next";
import { type AiErrorKind, AiProviderError } from "./AiProviderError";

/** The text for a failed analysis or training plan. A cancelled one shows nothing. */
export function aiErrorKey(error: unknown): ParseKeys {
  if (!(error instanceof AiProviderError)) return KEYS.network;
  return error.timedOut ? "dietAnalysis.error.timeout" : KEYS[error.kind];
}

const KEYS = {
  network: "aiEstimate.error.network",
  cancelled: "aiEstimate.error.network",
  missingKey: "aiEstimate.error.missingKey",
  unauthorized: "aiEstimate.error.unauthorized",
  rateLimited: "aiEstimate.error.rateLimited",
  serverError: "aiEstimate.error.serverError",
  malformed: "dietAnalysis.error.malformed",
  blocked: "dietAnalysis.error.blocked",
} as const satisfies Record<AiErrorKind, ParseKeys>;
