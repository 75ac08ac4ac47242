import { router } from "expo-router";
import { useFocusEffect } from "expo-router/react-navigation";
import { useCallback, useRef, useState } from "react";
import { useDatabase } from "@/db/live/DatabaseProvider";
import { isValidGtin, normalizeBarcode } from "@/values/barcodes";
import { findFoodByBarcode } from "./findFoodByBarcode";
import { emitScanResult, type ScanResult } from "./scanResults";

export type BarcodeScan = ReturnType<typeof useBarcodeScan>;

type ScanPhase = "scanning" | "looking-up" | "not-found" | "error";

/**
 * Takes the first valid code that it is given, and goes back to the form that asked with what is known
 * of it. With `codeOnly` that is the code itself.
 */
export function useBarcodeScan({ codeOnly }: { codeOnly: boolean }) {
  const db = useDatabase();
  const [phase, setPhase] = useState<ScanPhase>("scanning");
  const [code, setCode] = useState("");
  /** The camera reports a code many times a second; the first report counts. */
  const takesCodes = useRef(false);
  const isInFront = useRef(false);
  const request = useRef<AbortController>(null);

  const scanAgain = useCallback(() => {
    takesCodes.current = true;
    setPhase("scanning");
  }, []);

  /** What is still being looked up then reaches nobody. */
  const stop = useCallback(() => {
    isInFront.current = false;
    takesCodes.current = false;
    request.current?.abort();
    request.current = null;
  }, []);

  useFocusEffect(
    useCallback(() => {
      isInFront.current = true;
      scanAgain();
      return stop;
    }, [scanAgain, stop]),
  );

  /** With a result for the form, or without any. */
  function leave(result?: ScanResult) {
    if (!isInFront.current) return;
    stop();
    if (result) emitScanResult(result);
    router.back();
  }

  async function lookUp(barcode: string) {
    request.current?.abort();
    const controller = new AbortController();
    request.current = controller;
    setPhase("looking-up");
    const found = await findFoodByBarcode(db, barcode, controller.signal).catch(
      () => "error" as const,
    );
    if (request.current !== controller) return;
    if (found === "error") setPhase("error");
    else if (found) leave({ type: "found", mapped: found });
    else setPhase("not-found");
  }

  /** Whether the text is the code of a product. */
  function takeCode(text: string): boolean {
    const barcode = normalizeBarcode(text);
    if (!barcode || !isValidGtin(barcode)) return false;
    if (!takesCodes.current) return true;
    takesCodes.current = false;
    setCode(barcode);
    if (codeOnly) leave({ type: "code", barcode });
    else void lookUp(barcode);
    return true;
  }

  return {
    phase,
    /** The last valid one. */
    code,
    takeCode,
    retry: () => void lookUp(code),
    scanAgain,
    leave,
  };
}
