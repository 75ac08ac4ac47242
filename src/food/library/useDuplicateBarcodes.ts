import { useMemo } from "react";
import { useLiveRead } from "@/db/live/useLiveRead";
import { getDuplicateBarcodeRowIds } from "@/db/tables/foodLibrary";

interface DuplicateBarcodes {
  duplicateIds: ReadonlySet<string>;
  loaded: boolean;
}

/** The user's own foods that share their barcode with another food. */
export function useDuplicateBarcodes(): DuplicateBarcodes {
  const { value: ids } = useLiveRead(getDuplicateBarcodeRowIds);
  return useMemo(() => ({ duplicateIds: new Set(ids), loaded: ids !== undefined }), [ids]);
}
