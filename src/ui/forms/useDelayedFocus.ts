import { useEffect, useRef } from "react";
import type { TextInput } from "react-native";

/** For the field that a form opens with: what still slides in can't take the focus. */
export function useDelayedFocus(delayMs: number) {
  const field = useRef<TextInput>(null);
  useEffect(() => {
    const timer = setTimeout(() => field.current?.focus(), delayMs);
    return () => clearTimeout(timer);
  }, [delayMs]);
  return field;
}
