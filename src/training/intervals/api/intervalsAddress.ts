import { appInfo } from "@/platform/appInfo";

type Place = "api" | "home" | "settings";

/** Where intervals.icu is, by the app's configuration. */
export function intervalsAddress(of: Place): string {
  const addresses = (appInfo.extra.intervals ?? {}) as Partial<Record<Place, string>>;
  return addresses[of] ?? "";
}
