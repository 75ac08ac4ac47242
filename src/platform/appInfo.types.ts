export interface AppInfo {
  /** "android" or "web". */
  platform: string;
  /** The display name, version and extra values of the app's configuration. */
  name: string;
  configVersion: string | null;
  extra: Readonly<Record<string, unknown>>;
  /** Version and build number of the installed app; null where the platform reports none. */
  nativeVersion: string | null;
  nativeBuild: string | null;
}
