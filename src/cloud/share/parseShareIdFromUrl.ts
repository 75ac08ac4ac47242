import { appLink } from "@/platform/appLink";
import { shortLinkBase } from "./shareLinkBase";

/** The short link in a text that may hold other things, too. */
export function parseShareIdFromUrl(text: string): { id: string; key: string | null } | null {
  const link = new RegExp(
    `(?:${[...webHeads(), APP_HEAD].join("|")})/s/(${ID})(?=[/?#\\s]|$)`,
    "i",
  ).exec(text);
  if (!link?.[1]) return null;
  const key = new RegExp(`(?:#|[?&]k=)(${KEY})(?![\\w-])`).exec(text.slice(link.index));
  return { id: link[1], key: key?.[1] ?? null };
}

export function isValidShareId(text: string): boolean {
  return new RegExp(`^${ID}$`).test(text);
}

export function parseShareKey(text: string | null | undefined): string | null {
  return text && new RegExp(`^${KEY}$`).test(text) ? text : null;
}

const ID = "[A-Za-z0-9]{8}";
const KEY = "[\\w-]{43}";

/** A third slash stands for an empty host, which development builds fill in. */
const APP_HEAD = "\\b(?:fenmora(?:-dev|-local)?|exps?)://[^/\\s]*(?:/--)?";

/** Addresses where links begin on the web. A longer name that ends in one is another site's. */
function webHeads(): string[] {
  return [shortLinkBase(), appLink("").replace(/\/$/, "")]
    .map((base) => /^https?:\/\/(.+)$/.exec(base ?? "")?.[1])
    .filter((head) => head !== undefined)
    .map((head) => `(?<![a-z0-9.-])${head.replace(/[.*+?^${}()|[\]\\]/g, "\\$&")}`);
}
