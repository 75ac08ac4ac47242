import { uncachedHeaders } from "@/platform/network/uncachedHeaders";
import { withTimeout } from "@/platform/network/withTimeout";
import { IntervalsIcuError } from "./IntervalsIcuError";
import { intervalsAddress } from "./intervalsAddress";

interface RequestOptions {
  method?: "GET" | "POST" | "PUT" | "DELETE";
  /** Sent as JSON. */
  body?: unknown;
  signal?: AbortSignal;
  timeoutMs?: number;
  /** A reply that is no JSON then gives null. */
  mayBeEmpty?: boolean;
}

const TIMEOUT_MS = 10_000;

/**
 * Gives the platform's reply to one request; whatever fails is an `IntervalsIcuError`. Ids in the
 * path are the caller's to encode.
 */
export async function requestIntervals(
  apiKey: string,
  path: string,
  { signal, timeoutMs = TIMEOUT_MS, ...request }: RequestOptions = {},
): Promise<unknown> {
  try {
    return await withTimeout(timeoutMs, (own) => send(apiKey, path, request, own), signal);
  } catch (error) {
    throw error instanceof IntervalsIcuError ? error : new IntervalsIcuError();
  }
}

async function send(
  apiKey: string,
  path: string,
  { method = "GET", body, mayBeEmpty = false }: RequestOptions,
  signal: AbortSignal,
): Promise<unknown> {
  const response = await fetch(`${intervalsAddress("api")}${path}`, {
    method,
    signal,
    headers: {
      ...uncachedHeaders,
      Authorization: `Basic ${btoa(`API_KEY:${apiKey}`)}`,
      ...(body !== undefined && { "Content-Type": "application/json" }),
    },
    body: body === undefined ? undefined : JSON.stringify(body),
    cache: "no-store",
    credentials: "omit",
  });
  if (!response.ok) {
    const { status } = response;
    throw new IntervalsIcuError(`intervals.icu request failed: ${status}`, status);
  }
  const text = await response.text();
  try {
    return JSON.parse(text);
  } catch (error) {
    if (mayBeEmpty) return null;
    throw error;
  }
}

export function athletePath(athleteId: string): string {
  return `/athlete/${encodeURIComponent(athleteId)}`;
}

export function activityPath(activityId: string): string {
  return `/activity/${encodeURIComponent(activityId)}`;
}
