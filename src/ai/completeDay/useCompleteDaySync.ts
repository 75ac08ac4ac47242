import { useEffect } from "react";
import type { DayEntry } from "@/db/tables/entries";
import { useToday } from "@/diet/day/useToday";
import { daySignature } from "./daySignature";
import { useCompleteDayStore } from "./useCompleteDayStore";

/**
 * Drops the proposal for the rest of today once today's log or targets have changed. `isReady` says
 * that both are today's and complete: a target that is still being worked out is no change.
 */
export function useCompleteDaySync(
  entries: readonly DayEntry[],
  isReady: boolean,
  targetsSignature: string,
): void {
  const today = useToday();
  const signature = isReady ? daySignature(entries, targetsSignature) : null;
  useEffect(() => useCompleteDayStore.getState().syncDate(today), [today]);
  useEffect(() => {
    if (signature !== null) useCompleteDayStore.getState().syncSignature(signature);
  }, [signature]);
}
