import { useHeld } from "./useHeld";

/** The value, or the last one while there is none: a sheet still shows it while it slides out. */
export function useLastGiven<Value>(value: Value | null): Value | null {
  return useHeld(value, value === null);
}
