import type { ParseKeys } from "i18next";
import { sealedBytes } from "@/platform/storage/sealedBytes";
import { fromBase64Url, toBase64Url } from "@/values/base64url";
import type { ShareType } from "./importPayload.types";
import { isShareType } from "./parseImportPayload";
import { isValidShareId } from "./parseShareIdFromUrl";
import { fetchShare } from "./shareFunction";

export const SHARE_ERROR_KEYS = {
  not_found: "shareLink.notFoundMessage",
  expired: "shareLink.expiredMessage",
  network: "shareLink.networkMessage",
  invalid_key: "shareLink.invalidKeyMessage",
} as const satisfies Record<string, ParseKeys>;

export type ShareError = keyof typeof SHARE_ERROR_KEYS;

export type ResolvedShare =
  { ok: true; type: ShareType; data: string } | { ok: false; reason: ShareError };

const REASONS: Partial<Record<number, ShareError>> = {
  400: "not_found",
  404: "not_found",
  410: "expired",
};

/** What a short link leads to, in the form that a long link carries. Never rejects. */
export async function resolveShareId(id: string, key: string | null): Promise<ResolvedShare> {
  if (!isValidShareId(id)) return failure("not_found");
  const reply = await fetchShare(id).catch(() => null);
  if (reply?.status !== 200 || !reply.data) {
    return failure(REASONS[reply?.status ?? 0] ?? "network");
  }
  const { type, payload } = reply.data;
  if (!isShareType(type) || typeof payload !== "string") return failure("not_found");
  try {
    const opened = await sealedBytes.open(fromBase64Url(key ?? ""), fromBase64Url(payload));
    return { ok: true, type, data: toBase64Url(opened) };
  } catch {
    return failure("invalid_key");
  }
}

function failure(reason: ShareError): ResolvedShare {
  return { ok: false, reason };
}
