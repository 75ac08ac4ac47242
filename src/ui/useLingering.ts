import { useEffect, useState } from "react";

/** True while something is on, and for a while after: the time that its way out takes. */
export function useLingering(isOn: boolean, lingerMs: number): boolean {
  const [isLingering, setIsLingering] = useState(isOn);
  useEffect(() => {
    if (isOn) return setIsLingering(true);
    const timer = setTimeout(() => setIsLingering(false), lingerMs);
    return () => clearTimeout(timer);
  }, [isOn, lingerMs]);
  return isOn || isLingering;
}
