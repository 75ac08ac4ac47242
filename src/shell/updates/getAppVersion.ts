import { appInfo } from "@/platform/appInfo";

/** The version of the installed app, or an empty text when nothing tells it. */
export function getAppVersion(): string {
  return appInfo.nativeVersion || appInfo.configVersion || "";
}
