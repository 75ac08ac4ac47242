import { limitChangeTimes, shiftChangeTimes } from "@/db/sync/changedRows";
import { useSimulationBasketStore } from "@/diet/basket/useSimulationBasketStore";
import type { Database } from "@/platform/database/database.types";
import { nowIso } from "@/values/dates";
import { EMPTY_PUSH } from "./buildPushPayload";
import {
  type Answer,
  applyOffset,
  isClockUntouched,
  measureClockOffset,
  readClockStart,
} from "./clockOffset";
import { exchangeRows } from "./syncFunction";
import { useSyncStore } from "./useSyncStore";

/**
 * Gives by how much the server's clock is ahead, and asks it if the device's may have been set since it
 * was last asked. Then what was changed before it was set takes the time that the clock would give it now,
 * as far as that can be told: with a wrong time a row loses against older ones, or wins over later ones.
 */
export async function followClock(db: Database): Promise<number> {
  const { clockStartMs, clockOffsetMs, setClock } = useSyncStore.getState();
  if (!isClockUntouched(clockStartMs)) {
    const newStartMs = readClockStart();
    const newOffsetMs = measureClockOffset(await askServerTime(), clockOffsetMs);
    await moveTimes(db, clockOffsetMs - newOffsetMs, newOffsetMs);
    setClock(newOffsetMs, newStartMs);
  }
  await endTimesNow(db);
  return useSyncStore.getState().clockOffsetMs;
}

async function askServerTime(): Promise<Answer> {
  const sentMs = Date.now();
  const { serverTime } = await exchangeRows({ since: nowIso(), push: EMPTY_PUSH });
  // The clock may have been set back meanwhile.
  const receivedMs = Math.max(sentMs, Date.now());
  return { serverMs: Date.parse(String(serverTime)), sentMs, receivedMs };
}

/** When the clock was set is unknown, so only times move that it can't have given since. */
async function moveTimes(db: Database, setByMs: number, newOffsetMs: number) {
  const { lastSyncedAt, sentUntil } = useSyncStore.getState();
  if (setByMs < 0) {
    // Set back: what seems to be from later than now.
    const afterNow = applyOffset(readClock(), 1);
    await shiftTimes(db, afterNow, AFTER_ALL_TIMES, setByMs);
  }
  if (setByMs > 0 && lastSyncedAt && sentUntil) {
    // Set forward: what has not been sent, but seems to be from before the last sync.
    const lastSync = applyOffset(lastSyncedAt, -newOffsetMs);
    await shiftTimes(db, sentUntil, lastSync, setByMs);
  }
}

/** Sorts after every time. */
const AFTER_ALL_TIMES = "~";

async function shiftTimes(db: Database, from: string, before: string, byMs: number) {
  await shiftChangeTimes(db, from, before, byMs);
  const { lastModifiedAt, setLastModifiedAt } = useSimulationBasketStore.getState();
  if (lastModifiedAt && lastModifiedAt >= from && lastModifiedAt < before) {
    setLastModifiedAt(applyOffset(lastModifiedAt, byMs));
  }
}

/** By how much it was ahead is unknown if it was set before the first sync, or twice. */
async function endTimesNow(db: Database) {
  const now = readClock();
  await limitChangeTimes(db, now);
  const { lastModifiedAt, setLastModifiedAt } = useSimulationBasketStore.getState();
  if (lastModifiedAt && lastModifiedAt > now) setLastModifiedAt(now);
}

/** Also when it is behind the last sync, unlike `nowIso`. */
function readClock(): string {
  return new Date().toISOString();
}
