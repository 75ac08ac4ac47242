import { isValidGtin, normalizeBarcode } from "@/values/barcodes";

/** Whether Open Food Facts can be asked for a food again. */
export function canRefreshFromOff(barcode: string | null | undefined): boolean {
  const code = normalizeBarcode(barcode ?? "");
  return code !== null && isValidGtin(code);
}
