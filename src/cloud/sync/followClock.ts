import { limitChangeTimes, shiftChangeTimes } from "@/db/allData/changedRows";
import { useSimulationBasketStore } from "@/diet/basket/useSimulationBasketStore";
import type { Database } from "@/platform/database/database.types";
import { nowIso } from "@/values/dates";
import { EMPTY_PUSH } from "./buildPushPayload";
import { applyOffset, isClockUntouched } from "./clockOffset";
import { exchange } from "./exchange";
import { type SyncProgress, useSyncStore } from "./useSyncStore";

/**
 * Gives by how much the server's clock is ahead, and asks it if the device's may have been set since the
 * last sync. Then what was changed before that takes the time that the clock would give it now, as far as
 * the two can be told apart: with a wrong time a row loses against older ones, or wins over later ones.
 */
export async function followClock(
  db: Database,
  { clockStartMs, clockOffsetMs: oldOffsetMs, lastSyncedAt, sentUntil }: SyncProgress,
): Promise<number> {
  if (isClockUntouched(clockStartMs)) return oldOffsetMs;
  const { clockOffsetMs } = await exchange({ since: nowIso(), push: EMPTY_PUSH }, oldOffsetMs);
  const setByMs = oldOffsetMs - clockOffsetMs;
  if (lastSyncedAt && setByMs < 0) {
    await shiftTimes(db, applyOffset(nowIso(), 1), AFTER_ALL_TIMES, setByMs);
  }
  if (lastSyncedAt && setByMs > 0 && sentUntil) {
    await shiftTimes(db, sentUntil, applyOffset(lastSyncedAt, -clockOffsetMs), setByMs);
  }
  await endTimesNow(db);
  return clockOffsetMs;
}

/**
 * For each return to the app. What is changed while the clock is behind the last sync would pass for
 * sent, even if the clock is right again by the next one.
 */
export async function noticeClock(): Promise<void> {
  await useSyncStore.restored;
  const { sentUntil, forgetSent } = useSyncStore.getState();
  if (sentUntil !== null && nowIso() < sentUntil) forgetSent();
}

const AFTER_ALL_TIMES = "~";

async function shiftTimes(db: Database, from: string, before: string, byMs: number) {
  await shiftChangeTimes(db, from, before, byMs);
  const { lastModifiedAt, setLastModifiedAt } = useSimulationBasketStore.getState();
  if (lastModifiedAt && lastModifiedAt >= from && lastModifiedAt < before) {
    setLastModifiedAt(applyOffset(lastModifiedAt, byMs));
  }
}

/** By how much it was ahead is unknown before the first sync, and after it was set twice. */
async function endTimesNow(db: Database) {
  const now = nowIso();
  await limitChangeTimes(db, now);
  const { lastModifiedAt, setLastModifiedAt } = useSimulationBasketStore.getState();
  if (lastModifiedAt && lastModifiedAt > now) setLastModifiedAt(now);
}
