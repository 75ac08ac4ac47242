import { useToday } from "@/diet/day/useToday";
import { useIntervalsSyncAll } from "@/training/intervals/useIntervalsSyncAll";
import { useStableCallback } from "@/ui/useStableCallback";

/** What belongs to a pull after a write. */
interface PullOptions {
  /** False when the write had nothing to do with intervals.icu. */
  synced?: boolean;
  /** The first line of what the user is told. */
  intro?: string;
}

export type PullAfter = (write: Promise<boolean>, options?: PullOptions) => Promise<void>;

/**
 * Brings the calendar of intervals.icu over once something was written there, and tells how both went:
 *
 *     const { intervalsSync, pullAfter } = usePullAfterWrite(plan.retryable);
 *     const retry = () => pullAfter(plan.generate());
 */
export function usePullAfterWrite(writeFailure: string | null) {
  const intervalsSync = useIntervalsSyncAll(useToday());
  // Half of a failed write may have arrived: old workouts are gone, and the new ones missing.
  const getWriteFailure = useStableCallback(() => writeFailure);
  const pullAfter: PullAfter = async (write, { synced = true, intro } = {}) => {
    if (!(await write) || !synced) return;
    void intervalsSync.sync({ eventsOnly: true, intro: getWriteFailure() ?? intro });
  };
  return { intervalsSync, pullAfter };
}
