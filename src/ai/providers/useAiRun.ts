import { useCallback, useEffect, useRef, useState } from "react";
import { dismissKeyboard } from "@/ui/overlays/dismissKeyboard";

/**
 * Runs one request to an AI at a time, which ends with the component at the latest:
 *
 *     const { run, isRunning, cancel } = useAiRun();
 *     const result = await run((signal) => generateAiAnalysis(provider, prompt, signal, t));
 */
export function useAiRun() {
  const running = useRef<AbortController>(null);
  const [isRunning, setIsRunning] = useState(false);

  const cancel = useCallback(() => {
    running.current?.abort();
    running.current = null;
    setIsRunning(false);
  }, []);
  const isGone = useRef(false);
  useEffect(() => {
    isGone.current = false;
    return () => {
      isGone.current = true;
      cancel();
    };
  }, [cancel]);

  /** Null when it was cancelled, whatever came of it, and while another one is running. */
  const run = useCallback(
    async <Result>(request: (signal: AbortSignal) => Promise<Result>): Promise<Result | null> => {
      if (running.current || isGone.current) return null;
      const controller = new AbortController();
      running.current = controller;
      setIsRunning(true);
      void dismissKeyboard();
      try {
        const result = await request(controller.signal);
        return controller.signal.aborted ? null : result;
      } catch (error) {
        if (controller.signal.aborted) return null;
        throw error;
      } finally {
        if (running.current === controller) {
          running.current = null;
          setIsRunning(false);
        }
      }
    },
    [],
  );
  return { run, isRunning, cancel };
}
