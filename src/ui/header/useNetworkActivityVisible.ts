import { useEffect, useState } from "react";
import {
  NETWORK_LINGER_MS,
  useIntervalsSyncingStore,
  useNetworkActivityStore,
} from "@/platform/networkActivity";

/** Whether the app talks to a server, or did so a moment ago: short gaps don't count. */
export function useNetworkActivityVisible(): boolean {
  const isRequesting = useNetworkActivityStore((state) => state.inFlight > 0);
  const isSyncing = useIntervalsSyncingStore((state) => state.inFlight > 0);
  const isActive = isRequesting || isSyncing;
  const [isLingering, setIsLingering] = useState(false);

  useEffect(() => {
    if (isActive) return setIsLingering(true);
    const timer = setTimeout(() => setIsLingering(false), NETWORK_LINGER_MS);
    return () => clearTimeout(timer);
  }, [isActive]);

  return isActive || isLingering;
}
