import {
  NETWORK_LINGER_MS,
  useIntervalsSyncingStore,
  useNetworkActivityStore,
} from "@/platform/network/networkActivity";
import { useLingering } from "@/ui/useLingering";

/** Whether the app talks to a server, or did so a moment ago: short gaps don't count. */
export function useNetworkActivityVisible(): boolean {
  const isRequesting = useNetworkActivityStore((state) => state.inFlight > 0);
  const isSyncing = useIntervalsSyncingStore((state) => state.inFlight > 0);
  return useLingering(isRequesting || isSyncing, NETWORK_LINGER_MS);
}
