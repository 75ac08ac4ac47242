import * as Application from "expo-application";
import Constants from "expo-constants";
import { Platform } from "react-native";
import type { AppInfo } from "./appInfo.types";

const config = Constants.expoConfig;

export const appInfo: AppInfo = {
  platform: Platform.OS,
  name: config?.name ?? "",
  configVersion: config?.version ?? null,
  extra: config?.extra ?? {},
  nativeVersion: Application.nativeApplicationVersion,
  nativeBuild: Application.nativeBuildVersion,
};
