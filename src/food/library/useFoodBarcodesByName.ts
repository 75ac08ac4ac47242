import { useCallback } from "react";
import { useKeyedRead } from "@/db/live/useKeyedRead";
import { useLiveRead } from "@/db/live/useLiveRead";
import { getFoodBarcodesByName } from "@/db/tables/foodLibrary";
import type { Database } from "@/platform/database/database.types";
import { foodNameKey } from "@/records/foodNameKey";

const NO_BARCODES: ReadonlyMap<string, string> = new Map();

/** The barcodes of foods by their `foodNameKey`. Those that are known stay while others are read. */
export function useFoodBarcodesByName(names: readonly string[]): ReadonlyMap<string, string> {
  const list = JSON.stringify(names);
  const read = useCallback((db: Database) => readBarcodes(db, list), [list]);
  return useLiveRead(read).value ?? NO_BARCODES;
}

interface BarcodeLookup {
  barcode: string | null;
  /** Whether the barcode is known, be it that there is none. */
  settled: boolean;
}

export function useFoodBarcodeByName(name: string | null | undefined): BarcodeLookup {
  const key = foodNameKey(name ?? "");
  const { value, settled } = useKeyedRead(key ? JSON.stringify([key]) : null, readBarcodes);
  return { barcode: value?.get(key) ?? null, settled };
}

function readBarcodes(db: Database, names: string): Promise<Map<string, string>> {
  return getFoodBarcodesByName(db, JSON.parse(names));
}
