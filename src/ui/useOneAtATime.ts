import { useRef, useState } from "react";

/**
 * Starts work only when the last has ended: a second press may come before the button is drawn as
 * disabled.
 */
export function useOneAtATime<Args extends unknown[]>(work: (...args: Args) => Promise<void>) {
  const isLocked = useRef(false);
  const [isRunning, setIsRunning] = useState(false);

  const run = async (...args: Args): Promise<void> => {
    if (isLocked.current) return;
    isLocked.current = true;
    setIsRunning(true);
    try {
      await work(...args);
    } finally {
      isLocked.current = false;
      setIsRunning(false);
    }
  };
  return { run, isRunning };
}
