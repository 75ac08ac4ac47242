import { verifyLinkBase } from "@/cloud/account/verifyLinkBase";
import { shareLinkBase, shortLinkBase } from "@/cloud/share/shareLinkBase";

/**
 * Turns a link from outside into the path that it opens. Left to itself, the router drops what
 * follows a `#`, which is the key of a shared link, and mixes up parameters that hold an `&`.
 */
export function redirectSystemPath({ path }: { path: string; initial: boolean }): string {
  // Links of the web may begin anywhere on their site.
  const [longBase, shortBase, verifyBase] = [shareLinkBase(), shortLinkBase(), verifyLinkBase()];
  if (longBase && path.startsWith(`${longBase}?`)) return path.replace(longBase, "/import");
  if (shortBase && path.startsWith(`${shortBase}/s/`)) return path.slice(shortBase.length);
  if (verifyBase && path.startsWith(`${verifyBase}?`)) return path.replace(verifyBase, "/verify");
  return path.replace(/^fenmora:\/*/, "/");
}
