import { useCallback, useEffect, useRef, useState } from "react";
import { useUIStore } from "./useUIStore";

/**
 * Shows part of the log: read at once, again whenever the memoised `read` or the log itself changes,
 * and on `reload`. An older answer never replaces a newer one; after a failure the value stays.
 */
export function useLogRead<Value>(
  read: () => Promise<Value>,
  initial: Value,
): { value: Value; reload: () => Promise<void> } {
  const [value, setValue] = useState(initial);
  const currentRead = useRef(read);
  const newestRequest = useRef(0);

  const reload = useCallback(async () => {
    const request = ++newestRequest.current;
    try {
      const answer = await currentRead.current();
      if (request === newestRequest.current) setValue(answer);
    } catch (error) {
      console.warn("useLogRead: load failed", error);
    }
  }, []);

  useEffect(() => {
    currentRead.current = read;
    reload();
    return useUIStore.subscribe(({ entriesRevision }, before) => {
      if (entriesRevision !== before.entriesRevision) reload();
    });
  }, [read, reload]);

  return { value, reload };
}
