export type AiErrorKind =
  | "network"
  | "cancelled"
  /** The stored key is unreadable, so nothing was sent. */
  | "missingKey"
  | "unauthorized"
  | "rateLimited"
  | "serverError"
  | "malformed"
  | "blocked";

/** Every failed request to an AI service. The message is technical, to be shown as a detail only. */
export class AiProviderError extends Error {
  override name = "AiProviderError";

  constructor(
    readonly kind: AiErrorKind,
    message: string,
    /** The service took too long; only with "network". */
    readonly timedOut = false,
  ) {
    super(message);
  }
}
