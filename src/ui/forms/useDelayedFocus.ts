import { useEffect, useRef } from "react";
import type { TextInput } from "react-native";

/**
 * For the field that a form opens with: what still slides in can't take the focus. Null leaves the
 * field without it.
 */
export function useDelayedFocus(delayMs: number | null) {
  const field = useRef<TextInput>(null);
  useEffect(() => {
    if (delayMs === null) return;
    const timer = setTimeout(() => field.current?.focus(), delayMs);
    return () => clearTimeout(timer);
  }, [delayMs]);
  return field;
}
