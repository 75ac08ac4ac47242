import { changeLanguage } from "@/i18n/i18n";
import { appInfo } from "@/platform/appInfo";
import { buildFeedbackMailto, getSupportEmail } from "./feedbackMail";

const supportEmail = { en: "help@example.com", pl: "pomoc@example.com" };
beforeEach(() => Object.assign(appInfo, { extra: { supportEmail } }));

test("the mail goes to the address of the language and names the version", async () => {
  expect(buildFeedbackMailto()).toBe(
    "mailto:help@example.com?subject=Fenmora%20feedback&body=%0A%0A---%0AApp%201.2.0%20(7)%20%C2%B7%20android",
  );
  await changeLanguage("pl");
  Object.assign(appInfo, { nativeVersion: null, nativeBuild: null });
  expect(decodeURIComponent(buildFeedbackMailto())).toMatch(
    /^mailto:pomoc@example.com.*App — \(—\) · android$/s,
  );
  expect(["pl-PL", "en", "de"].map(getSupportEmail)).toEqual([
    supportEmail.pl,
    supportEmail.en,
    supportEmail.en,
  ]);
});
