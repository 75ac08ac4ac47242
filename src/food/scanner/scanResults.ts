import type { MappedFood } from "./mappedFood";

/** What the scanner has for the form that opened it. */
export type ScanResult =
  | { type: "found"; mapped: MappedFood }
  /** The code alone was asked for. */
  | { type: "code"; barcode: string }
  /** Nothing was found: the user enters the food, */
  | { type: "manual"; barcode: string }
  /** or takes a photo of its label. */
  | { type: "label"; barcode: string };

type ScanResultHandler = (result: ScanResult) => void;

let currentHandler: ScanResultHandler | null = null;

/** From now on this one hears of scans. Returns what takes it out, unless another one has come. */
export function setScanResultHandler(handler: ScanResultHandler): () => void {
  currentHandler = handler;
  return () => {
    if (currentHandler === handler) currentHandler = null;
  };
}

/** Nobody hears of it if no form waits for it. */
export function emitScanResult(result: ScanResult): void {
  currentHandler?.(result);
}
