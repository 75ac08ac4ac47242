import { useCallback, useLayoutEffect, useRef } from "react";

/**
 * The same function for the component's whole life, which always runs the callback of the last
 * render: for timers, gestures and the animation thread.
 */
export function useStableCallback<Args extends unknown[], Result = void>(
  callback: (...args: Args) => Result,
): (...args: Args) => Result {
  const latest = useRef(callback);
  useLayoutEffect(() => {
    latest.current = callback;
  });
  return useCallback((...args: Args) => latest.current(...args), []);
}
