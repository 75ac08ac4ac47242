import { isValidGtin, normalizeBarcode } from "@/values/barcodes";

/** The product code that a text holds; undefined for whatever is none. */
export function toGtin(barcode: unknown): string | undefined {
  const code = typeof barcode === "string" ? normalizeBarcode(barcode) : null;
  return code !== null && isValidGtin(code) ? code : undefined;
}
