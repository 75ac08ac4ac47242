import { cutText } from "@/values/cutText";

/** A message with what the service said about the failure, which never shows the key. */
export function withProviderDetail(message: string, detail?: string, apiKey?: string): string {
  const shown = shownDetail(detail ?? "", apiKey);
  return shown ? `${message}\n\n${shown}` : message;
}

const MAX_DETAIL_LENGTH = 500;
/** A shorter "key" could be a word of the message. */
const MIN_KEY_LENGTH = 6;
const KEY_SHAPES = /sk-[\w-]{8,}|AIza[\w-]{20,}/g;
const HIDDEN = "[redacted]";

/** What a service said, without the key and without whatever else looks like one. */
export function shownDetail(detail: string, apiKey = ""): string {
  const harmless = withoutKey(detail, apiKey).replace(KEY_SHAPES, HIDDEN);
  return cutText(harmless.trim(), MAX_DETAIL_LENGTH);
}

export function withoutKey(text: string, apiKey: string): string {
  return apiKey.length < MIN_KEY_LENGTH ? text : text.replaceAll(apiKey, HIDDEN);
}
