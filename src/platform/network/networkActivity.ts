import { create } from "zustand";

/** How long the activity spinner stays after the last activity has ended. */
export const NETWORK_LINGER_MS = 600;

interface InFlightCounter {
  inFlight: number;
  begin(): void;
  end(): void;
}

function createInFlightCounterStore() {
  return create<InFlightCounter>((set) => ({
    inFlight: 0,
    begin: () => set(({ inFlight }) => ({ inFlight: inFlight + 1 })),
    end: () => set(({ inFlight }) => ({ inFlight: Math.max(0, inFlight - 1) })),
  }));
}

/** Requests that run through the global `fetch`. */
export const useNetworkActivityStore = createInFlightCounterStore();

/** Running intervals.icu syncs, which count themselves. */
export const useIntervalsSyncingStore = createInFlightCounterStore();

const trackedMarker = Symbol.for("fenmora.networkActivityTracked");

/** Counts every request of the global `fetch` from now on; further calls change nothing. */
export function installNetworkActivityTracking(): void {
  const previousFetch = globalThis.fetch;
  if (trackedMarker in previousFetch) return;

  const trackedFetch = async (...request: Parameters<typeof fetch>) => {
    const { begin, end } = useNetworkActivityStore.getState();
    begin();
    try {
      // A browser refuses its fetch on any other `this`.
      return await previousFetch.apply(globalThis, request);
    } finally {
      end();
    }
  };
  globalThis.fetch = Object.assign(trackedFetch, { [trackedMarker]: true });
}
