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
 * was last asked. Then what was changed before that takes the time that the clock would give it now, as far
 * as the two can be told apart: with a wrong time a row loses against older ones, or wins over later ones.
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

const AFTER_ALL_TIMES = "~";

async function moveTimes(db: Database, setByMs: number, clockOffsetMs: number) {
  const { lastSyncedAt, sentUntil } = useSyncStore.getState();
  if (setByMs < 0) await shiftTimes(db, applyOffset(readClock(), 1), AFTER_ALL_TIMES, setByMs);
  if (lastSyncedAt && setByMs > 0 && sentUntil) {
    await shiftTimes(db, sentUntil, applyOffset(lastSyncedAt, -clockOffsetMs), setByMs);
  }
}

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
