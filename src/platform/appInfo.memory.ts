import type { AppInfo } from "./appInfo.types";

/** A test sets the fields that it is about. */
export const appInfo: AppInfo = {
  platform: "android",
  name: "Fenmora",
  configVersion: "1.2.0",
  extra: {},
  nativeVersion: "1.2.0",
  nativeBuild: "7",
};
