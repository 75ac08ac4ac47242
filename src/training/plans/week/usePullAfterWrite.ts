import { useToday } from "@/diet/day/useToday";
import { useIntervalsSyncAll } from "@/training/intervals/useIntervalsSyncAll";

/** What belongs to a pull after a write. */
interface PullOptions {
  /** False when the write had nothing to do with intervals.icu. */
  synced?: boolean;
  /** The first line of what the user is told. */
  intro?: string;
}

export type PullAfter = (write: Promise<boolean>, options?: PullOptions) => Promise<void>;

/**
 * Brings the calendar of intervals.icu over once something was written there, and tells how it went:
 *
 *     const { intervalsSync, pullAfter } = usePullAfterWrite();
 *     const retry = () => pullAfter(plan.generate());
 */
export function usePullAfterWrite() {
  const intervalsSync = useIntervalsSyncAll(useToday());
  const pullAfter: PullAfter = async (write, { synced = true, intro } = {}) => {
    if ((await write) && synced) void intervalsSync.sync({ eventsOnly: true, intro });
  };
  return { intervalsSync, pullAfter };
}
