import type { AiProvider } from "@/db/tables/aiProviders";
import type { AiErrorKind, AiProviderError } from "./AiProviderError";
import { toProviderError } from "./toProviderError";
import { withProviderDetail } from "./withProviderDetail";

export type AiResult<Answer extends object> =
  | ({ status: "ok" } & Answer)
  /** The message is ready to show. */
  | { status: "error"; message: string }
  | { status: "cancelled" };

/** What comes of a request to an AI. Never rejects, and an aborted request never gives an answer. */
export async function settleAiRequest<Answer extends object>(
  { api_key }: AiProvider,
  signal: AbortSignal | undefined,
  request: () => Promise<Answer>,
  errorText: (kind: Exclude<AiErrorKind, "cancelled">, error: AiProviderError) => string,
): Promise<AiResult<Answer>> {
  try {
    const answer = await request();
    // It may have come just before the user cancelled.
    return signal?.aborted ? { status: "cancelled" } : { status: "ok", ...answer };
  } catch (error) {
    const failure = toProviderError(error);
    const { kind, message: detail } = failure;
    if (kind === "cancelled" || signal?.aborted) return { status: "cancelled" };
    const message = withProviderDetail(errorText(kind, failure), detail, api_key);
    return { status: "error", message };
  }
}
