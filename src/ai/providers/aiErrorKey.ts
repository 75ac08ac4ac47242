import type { ParseKeys } from "i18next";
import type { AiErrorKind, AiProviderError } from "./AiProviderError";

/** The text for a failed analysis or training plan. A cancelled one shows nothing. */
export function aiErrorKey({ kind, timedOut }: AiProviderError): ParseKeys {
  return timedOut ? "dietAnalysis.error.timeout" : KEYS[kind];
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
