import { useFocusEffect } from "expo-router/react-navigation";
import { useCallback, useEffect } from "react";
import { useStableCallback } from "@/ui/useStableCallback";
import { type ScanResult, setScanResultHandler } from "./scanResults";

/**
 * Gives a form what the scanner found. The form keeps hearing of scans while the scanner is in front,
 * and takes over again when it comes back from another form.
 */
export function useScanResults(onResult: (result: ScanResult) => void): void {
  const handler = useStableCallback(onResult);
  useEffect(() => setScanResultHandler(handler), [handler]);
  useFocusEffect(
    useCallback(() => {
      setScanResultHandler(handler);
    }, [handler]),
  );
}
