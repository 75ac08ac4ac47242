import { useFoodLibraryLookup } from "./useFoodLibraryLookup";

/** The barcode of a food of the library; null for one that has none or isn't found yet. */
export function useFoodBarcode(foodId: string | null | undefined): string | null {
  return useFoodLibraryLookup(foodId).row?.barcode?.trim() || null;
}
