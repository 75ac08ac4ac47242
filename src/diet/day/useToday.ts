import { useSyncExternalStore } from "react";
import { appState } from "@/platform/appState";
import { todayISO } from "@/values/dates";

/** Today's date, also when midnight passes while the app is open or in the background. */
export function useToday(): string {
  return useSyncExternalStore(watchDay, todayISO);
}

function watchDay(onNewDay: () => void): () => void {
  let timer = setTimeout(renew, msUntilTomorrow());
  // A timer sleeps with the phone and may be hours late.
  const stopListening = appState.onActivate(renew);
  return () => {
    clearTimeout(timer);
    stopListening();
  };

  function renew() {
    clearTimeout(timer);
    timer = setTimeout(renew, msUntilTomorrow());
    onNewDay();
  }
}

/** Until a second after midnight, so that a timer which is slightly early still finds the new day. */
function msUntilTomorrow(): number {
  const wait = new Date().setHours(24, 0, 1, 0) - Date.now();
  // Where the clocks skip midnight, the phone's JavaScript engine takes it to be an hour earlier.
  return Math.max(wait, 1000);
}
