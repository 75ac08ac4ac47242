import { notifyManager } from "@tanstack/react-query";
import { act, renderHook } from "@testing-library/react-native";
import { setSession } from "@/cloud/account/session";
import * as appwrite from "@/cloud/appwrite";
import { readClockStart } from "@/cloud/sync/clockOffset";
import { useAutoSyncStore } from "@/cloud/sync/useAutoSyncStore";
import { useSyncStore } from "@/cloud/sync/useSyncStore";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { withDatabase } from "@/db/testing/withDatabase";
import { setAppState } from "@/platform/appState.memory";
import { useConfirmStore } from "@/ui/overlays/confirm";
import { answerSync, emptyCloud } from "../../../e2e/backend/sync";
import { useSyncNeededCheck } from "./useSyncNeededCheck";

const MINUTE_MS = 60_000;
const HOUR_MS = 60 * MINUTE_MS;
const USER = { $id: "ann", email: "", name: "", emailVerification: false, $createdAt: "" };

// Otherwise the end of a sync would be drawn a moment later, outside `act`.
notifyManager.setScheduler((draw) => draw());

let cloud: { changed?: boolean; isOffline?: boolean };
let calls: string;

beforeEach(() => {
  jest.useFakeTimers({ now: new Date("2026-03-05T10:00Z"), advanceTimers: true });
  cloud = { changed: true };
  calls = "";
  setSession({ ...USER, prefs: {} });
  useSyncStore.getState().reset();
  // Or each sync would first ask for the time.
  useSyncStore.getState().setClock(0, readClockStart());
  useAutoSyncStore.setState(useAutoSyncStore.getInitialState());
  jest.spyOn(appwrite, "runFunction").mockImplementation(async (id, body) => {
    const isProbe = "probe" in body;
    if (id === "sync") calls += isProbe ? "probe " : "sync ";
    if (cloud.isOffline) throw new Error("Network request failed");
    const reply = isProbe ? { probe: true, ...cloud } : answerSync(emptyCloud(), body);
    const execution = { responseStatusCode: 200, status: "completed", errors: "" };
    return { ...execution, responseBody: JSON.stringify(reply) } as appwrite.Execution;
  });
});

async function openApp() {
  const db = await openAppDatabase();
  const { result } = renderHook(() => useSyncNeededCheck(true), { wrapper: withDatabase(db) });
  const settle = () => act(() => new Promise((resolve) => setTimeout(resolve, 100)));
  await settle();
  const isAsking = () => useConfirmStore.getState().current !== null;
  return {
    isAsking,
    answer: async (wantsSync: boolean) => {
      expect(isAsking()).toBe(true);
      act(() => useConfirmStore.getState()._settle(wantsSync));
      await settle();
    },
    returnAfter: async (ms: number) => {
      jest.advanceTimersByTime(ms);
      act(() => void result.current());
      await settle();
    },
  };
}

test.each([
  { changed: false, hoursSinceSync: null, enabled: true, expected: "probe sync " },
  { changed: false, hoursSinceSync: null, enabled: false, expected: "probe " },
  { changed: false, hoursSinceSync: 5, enabled: true, expected: "probe " },
  { changed: false, hoursSinceSync: 7, enabled: true, expected: "probe sync " },
  { changed: true, hoursSinceSync: 1, enabled: true, expected: "probe sync " },
  { changed: true, hoursSinceSync: null, enabled: false, expected: "probe asks" },
  { changed: false, hoursSinceSync: 7, enabled: false, expected: "probe asks" },
])("what the start of the app does with %j", async (situation) => {
  const { changed, hoursSinceSync, enabled, expected } = situation;
  cloud = { changed };
  useAutoSyncStore.getState().setEnabled(enabled);
  if (hoursSinceSync !== null) {
    const lastSync = new Date(Date.now() - hoursSinceSync * HOUR_MS);
    useSyncStore.getState().recordSync(lastSync.toISOString(), 0);
  }
  const { isAsking, answer } = await openApp();
  expect(calls + (isAsking() ? "asks" : "")).toBe(expected);
  if (isAsking()) await answer(false);
});

test("'Later' holds for six hours, or until a sync", async () => {
  const { isAsking, answer, returnAfter } = await openApp();
  await answer(false);
  await returnAfter(5 * HOUR_MS);
  expect(isAsking()).toBe(false);
  await returnAfter(HOUR_MS);
  await answer(false);
  useSyncStore.getState().recordSync(new Date().toISOString(), 0);
  await returnAfter(10 * MINUTE_MS);
  await answer(true);
  expect(calls).toBe("probe probe probe probe sync ");
});

test("the cloud is asked every five minutes at most, and no more once it can't tell", async () => {
  cloud = { isOffline: true };
  const log = jest.spyOn(console, "warn").mockImplementation(() => {});
  const { returnAfter } = await openApp();
  await returnAfter(4 * MINUTE_MS);
  expect(calls).toBe("probe ");
  setAppState("background");
  await returnAfter(2 * MINUTE_MS);
  expect(calls).toBe("probe ");
  setAppState("active");
  cloud = {};
  await returnAfter(0);
  await returnAfter(HOUR_MS);
  expect(calls).toBe("probe probe ");
  log.mockRestore();
});
