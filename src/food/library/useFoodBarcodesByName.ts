import { getFoodBarcodesByName } from "@/db/foodLibrary";
import type { Database } from "@/platform/database/database.types";
import { useKeyedRead } from "./useKeyedRead";

const NO_BARCODES: ReadonlyMap<string, string> = new Map();

/** The barcodes of foods by their trimmed names in lower case. */
export function useFoodBarcodesByName(names: readonly string[]): ReadonlyMap<string, string> {
  return useKeyedRead(JSON.stringify(names), readBarcodes).value ?? NO_BARCODES;
}

interface BarcodeLookup {
  barcode: string | null;
  /** Whether the barcode is known, be it that there is none. */
  settled: boolean;
}

export function useFoodBarcodeByName(name: string | null | undefined): BarcodeLookup {
  const wanted = name?.trim();
  const { value, settled } = useKeyedRead(wanted ? JSON.stringify([wanted]) : null, readBarcodes);
  return { barcode: (wanted && value?.get(wanted.toLowerCase())) || null, settled };
}

function readBarcodes(db: Database, names: string): Promise<Map<string, string>> {
  return getFoodBarcodesByName(db, JSON.parse(names));
}
