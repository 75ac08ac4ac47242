import { useRef } from "react";
import { DOUBLE_TAP_MS } from "./TouchShield";

/**
 * Tells the second tap of a double tap, for what stays in place and shows something else after the
 * first one: `if (!isDoubleTap()) choose(food)`.
 */
export function useDoubleTaps(): () => boolean {
  const lastTap = useRef(Number.NEGATIVE_INFINITY);
  return () => {
    const now = performance.now();
    const isSecond = now - lastTap.current < DOUBLE_TAP_MS;
    lastTap.current = now;
    return isSecond;
  };
}
