import { renderHook } from "@testing-library/react-native";
import { setAppState } from "@/platform/appState.memory";
import {
  playUpdateCalls,
  reportPlayUpdateStatus,
  setPlayUpdateState,
} from "@/platform/playUpdate.memory";
import type { PlayUpdateState } from "@/platform/playUpdate.types";
import { confirm, useConfirmStore } from "@/ui/overlays/confirm";
import { useToastStore } from "@/ui/overlays/ToastHost";
import { checkForUpdateNow, usePlayInAppUpdate } from "./usePlayInAppUpdate";
import { usePlayUpdateStore } from "./usePlayUpdateStore";

const HOUR_MS = 60 * 60 * 1000;

beforeEach(() => {
  jest.useFakeTimers({ now: new Date("2026-03-27T07:00") });
  playUpdateCalls.length = 0;
  setPlayUpdateState({});
  usePlayUpdateStore.setState({ lastStartAt: null, restartSnoozeUntil: null });
  useToastStore.setState({ current: null });
});

afterEach(() => jest.useRealTimers());

const settle = () => jest.advanceTimersByTimeAsync(0);
const question = () => useConfirmStore.getState().current?.title;
const answer = async (isConfirmed: boolean) => {
  useConfirmStore.getState()._settle(isConfirmed);
  await settle();
};

async function returnAfter(ms: number) {
  setAppState("background");
  jest.setSystemTime(Date.now() + ms);
  setAppState("active");
  await settle();
}

test.each<[Partial<PlayUpdateState> | Error, string | undefined]>([
  [{}, "No newer version in Google Play"],
  [{ downloading: true, available: true }, "The update is downloading"],
  [{ available: true }, "Couldn't check for updates"],
  [new Error("no service"), "Couldn't check for updates"],
  [{ available: true, flexibleAllowed: true }, undefined],
])("who asks for updates while Google Play says %j is told %s", async (state, message) => {
  if (state instanceof Error) jest.spyOn(console, "warn").mockImplementationOnce(() => {});
  setPlayUpdateState(state);
  await checkForUpdateNow();
  expect(useToastStore.getState().current?.message).toBe(message);
  expect(playUpdateCalls).toEqual(message ? [] : ["start"]);
});

test("an update starts by itself every six hours at most, and whenever the user asks", async () => {
  setPlayUpdateState({ available: true, flexibleAllowed: true });
  const { unmount } = renderHook(() => usePlayInAppUpdate(true));
  await settle();
  await returnAfter(2 * HOUR_MS);
  expect(playUpdateCalls).toHaveLength(1);
  await checkForUpdateNow();
  expect(playUpdateCalls).toHaveLength(2);
  await returnAfter(5 * HOUR_MS);
  reportPlayUpdateStatus("canceled");
  await returnAfter(5 * HOUR_MS);
  expect(playUpdateCalls).toHaveLength(2);
  await returnAfter(HOUR_MS);
  expect(playUpdateCalls).toHaveLength(3);
  // The clock was wrong, and is set right.
  await returnAfter(-48 * HOUR_MS);
  expect(playUpdateCalls).toHaveLength(4);
  unmount();
});

test("a restart that was put off is offered again later, or when the user asks", async () => {
  const { unmount } = renderHook(() => usePlayInAppUpdate(true));
  await settle();
  setPlayUpdateState({ downloaded: true });
  void confirm({ title: "Sync now?", message: "" });
  reportPlayUpdateStatus("downloaded");
  await settle();
  expect(question()).toBe("Sync now?");
  await answer(false);

  await returnAfter(0);
  expect(question()).toBe("Update ready");
  await answer(false);
  await returnAfter(5 * HOUR_MS);
  expect(question()).toBeUndefined();

  const asked = checkForUpdateNow();
  await settle();
  expect(question()).toBe("Update ready");
  await answer(false);
  await asked;
  await returnAfter(6 * HOUR_MS);
  await answer(true);
  expect(playUpdateCalls).toEqual(["complete"]);
  unmount();
});
