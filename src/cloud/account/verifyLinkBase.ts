import { appInfo } from "@/platform/appInfo";

/** The web page that verification mails lead to; null without one. */
export function verifyLinkBase(): string | null {
  const { verifyLinkBase } = appInfo.extra;
  return typeof verifyLinkBase === "string" && verifyLinkBase !== "" ? verifyLinkBase : null;
}
