import { appInfo } from "@/platform/appInfo";

/** Where shared links of the web begin, such as "https://fenmora.example/import"; null without. */
export function shareLinkBase(): string | null {
  const { shareLinkBase } = appInfo.extra;
  return typeof shareLinkBase === "string" && shareLinkBase !== "" ? shareLinkBase : null;
}

/** The same for short links, without "/" at the end. */
export function shortLinkBase(): string | null {
  return shareLinkBase()?.replace(/\/import$/, "") ?? null;
}
