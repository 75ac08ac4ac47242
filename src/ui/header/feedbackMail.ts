import { i18n } from "@/i18n/i18n";
import { appInfo } from "@/platform/appInfo";
import { UNKNOWN } from "@/values/numbers";

/** The address that the app's configuration gives for a language. */
export function getSupportEmail(language = i18n.language): string {
  const { en = "", pl = en } = (appInfo.extra.supportEmail ?? {}) as { en?: string; pl?: string };
  return language.startsWith("pl") ? pl : en;
}

/** A mail link to the support that already names the installed version. */
export function buildFeedbackMailto(): string {
  const { nativeVersion, nativeBuild, platform } = appInfo;
  const body = `\n\n---\nApp ${nativeVersion ?? UNKNOWN} (${nativeBuild ?? UNKNOWN}) · ${platform}`;
  const subject = encodeURIComponent("Fenmora feedback");
  return `mailto:${getSupportEmail()}?subject=${subject}&body=${encodeURIComponent(body)}`;
}
