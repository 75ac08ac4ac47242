import { uncachedHeaders } from "@/platform/network/uncachedHeaders";
import { withTimeout } from "@/platform/network/withTimeout";
import { isObject } from "@/values/parseObject";
import { type AiErrorKind, AiProviderError } from "../AiProviderError";

interface AiRequest extends AiRequestOptions {
  url: string;
  headers: Record<string, string>;
}

export interface AiRequestOptions {
  /** Sent as JSON. Without it the address is only read. */
  body?: object;
  timeoutMs: number;
  signal?: AbortSignal;
}

/** How a service's failures are worded. */
interface FailureTexts {
  noReply: string;
  noJson: string;
  refusal: (status: number, reason: string | null) => string;
}

export type AiReply = Readonly<Record<string, unknown>>;

/** Gives the service's reply to one request; whatever fails is an `AiProviderError`. */
export async function requestAiService(request: AiRequest, texts: FailureTexts): Promise<AiReply> {
  const { timeoutMs, signal: callerSignal } = request;
  let timedOut = false;
  try {
    return await withTimeout(
      timeoutMs,
      async (signal, endTimeout) => {
        signal.addEventListener("abort", () => {
          timedOut = !callerSignal?.aborted;
        });
        const response = await send(request, signal);
        // An answer may be long in coming once it has begun. Nobody can cancel a check of a key.
        if (request.body) endTimeout();
        return readReply(response, texts);
      },
      callerSignal,
    );
  } catch (error) {
    if (callerSignal?.aborted) throw new AiProviderError("cancelled", "Cancelled by user");
    if (error instanceof AiProviderError) throw error;
    throw new AiProviderError("network", texts.noReply, timedOut);
  }
}

function send({ url, headers, body }: AiRequest, signal: AbortSignal): Promise<Response> {
  return fetch(
    // Raises for an address without "https://", which a page would take for one of its own.
    new URL(url).href,
    {
      signal,
      credentials: "omit",
      ...(body
        ? {
            method: "POST",
            headers: { "Content-Type": "application/json", ...headers },
            body: JSON.stringify(body),
          }
        : { headers: { ...uncachedHeaders, ...headers }, cache: "no-store" }),
    },
  );
}

async function readReply(response: Response, texts: FailureTexts): Promise<AiReply> {
  const { ok, status } = response;
  const reply = parseReply(await response.text().catch(() => ""));
  if (!ok) throw new AiProviderError(refusalKind(status), texts.refusal(status, reasonOf(reply)));
  if (!reply) throw new AiProviderError("malformed", texts.noJson);
  return reply;
}

/** Null for what is no JSON. JSON that is no object has nothing to read. */
function parseReply(text: string): AiReply | null {
  try {
    const reply: unknown = JSON.parse(text);
    return isObject(reply) ? reply : {};
  } catch {
    return null;
  }
}

function refusalKind(status: number): AiErrorKind {
  if (status === 401 || status === 403) return "unauthorized";
  return status === 429 ? "rateLimited" : "serverError";
}

/** What a service says about a failure. */
export function reasonOf(reply: AiReply | null): string | null {
  const message = isObject(reply?.error) ? reply.error.message : null;
  return typeof message === "string" ? message.trim() || null : null;
}

/** The items of a reply's list that have this `type`. */
export function itemsOfType(list: unknown, type: string): AiReply[] {
  return Array.isArray(list) ? list.filter(isObject).filter((item) => item.type === type) : [];
}

/** A text of a reply, which counts as unreadable without one. */
export function filledText(value: unknown, problem: string): string {
  if (typeof value === "string" && value.trim()) return value;
  throw new AiProviderError("malformed", problem);
}
