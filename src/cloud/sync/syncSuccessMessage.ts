import type { TFunction } from "i18next";

/** Takes how many barcodes in the library have several foods, if the user is to hear of them. */
export function syncSuccessMessage(t: TFunction, duplicateCount?: number | null): string {
  const message = t("settings.syncSuccessMessage");
  if (!duplicateCount) return message;
  return `${message}\n\n${t("foodLibrary.duplicates.alertMessage", { count: duplicateCount })}`;
}
