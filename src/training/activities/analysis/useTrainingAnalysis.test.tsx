import { act, renderHook, waitFor } from "@testing-library/react-native";
import { generateAiAnalysis } from "@/ai/answers/generateAiAnalysis";
import type { AiProvider } from "@/db/tables/aiProviders";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { withDatabase } from "@/db/testing/withDatabase";
import { useProfileStore } from "@/diet/profile/useProfileStore";
import "@/i18n/i18n";
import { queryClient } from "@/platform/network/queryClient";
import type { EntryRow } from "@/records/rows.types";
import { requestIntervals } from "@/training/intervals/api/requestIntervals";
import { useAnalyzedStore } from "./useAnalyzedStore";
import { useTrainingAnalysis } from "./useTrainingAnalysis";

jest.mock("@/ai/answers/generateAiAnalysis");
jest.mock("@/training/intervals/api/requestIntervals", () => ({
  ...jest.requireActual("@/training/intervals/api/requestIntervals"),
  requestIntervals: jest.fn(),
}));
const request = jest.mocked(requestIntervals);
const entry = { id: "intervals-i7", source: "intervals_icu", date: "2026-03-05" } as EntryRow;
const question = { provider: {} as AiProvider, question: "" };

let messages: { id: number; content: string }[];
let post: () => Promise<unknown>;
beforeEach(() => {
  queryClient.clear();
  messages = [];
  post = async () => ({});
  request.mockImplementation(async (_key, path, { method } = {}) => {
    if (method === "POST") return post();
    if (path.endsWith("/messages")) return messages;
    if (path.includes("/activities")) return [{ id: "i7", type: "Run" }];
    if (path.endsWith("/intervals")) return {};
    throw new Error("Zones and wellness can't be read");
  });
  jest.mocked(generateAiAnalysis).mockResolvedValue({ status: "ok", text: "Fast" });
});
afterAll(() => queryClient.clear());

async function open() {
  const db = await openAppDatabase();
  const connection = { intervals_icu_api_key: "key", intervals_icu_athlete_id: "i1" };
  await act(() => useProfileStore.getState().update(db, connection));
  const { result } = renderHook(() => useTrainingAnalysis(entry), { wrapper: withDatabase(db) });
  await waitFor(() => expect(result.current.isLoading).toBe(false));
  return result;
}
const isMarked = () => useAnalyzedStore.getState().ids.includes(entry.id);

test("the activity is marked as the platform knows it", async () => {
  messages = [{ id: 1, content: "[Fenmora analysis]\n\nSlow" }];
  expect((await open()).current.stored).toEqual({ text: "Slow", saved: true });
  expect(isMarked()).toBe(true);
  queryClient.clear();
  messages = [];
  expect((await open()).current.stored).toBeNull();
  expect(isMarked()).toBe(false);
});

test("an answer that can't be saved is shown, and leaves the stored one as it is", async () => {
  const analysis = await open();
  post = () => Promise.reject(new Error("Forbidden"));
  await act(async () => {
    expect(await analysis.current.analyze(question)).toEqual({ text: "Fast", saved: false });
  });
  expect([analysis.current.stored, isMarked()]).toEqual([null, false]);
  post = async () => ({});
  await act(async () => {
    expect(await analysis.current.analyze(question)).toEqual({ text: "Fast", saved: true });
  });
  expect([analysis.current.stored?.text, isMarked()]).toEqual(["Fast", true]);
});

test("who cancels while the answer is being saved gets neither, and later sees what arrived", async () => {
  const analysis = await open();
  let interrupt = (_error: Error) => {};
  post = () =>
    new Promise((_, reject) => {
      interrupt = reject;
    });
  let run: Promise<unknown> = Promise.resolve();
  act(() => {
    run = analysis.current.analyze(question);
  });
  await waitFor(() => expect(request.mock.lastCall?.[2]?.method).toBe("POST"));
  messages = [{ id: 2, content: "[Fenmora analysis]\n\nFast" }];
  await act(async () => {
    analysis.current.cancel();
    interrupt(new Error("Aborted"));
    expect(await run).toBeNull();
  });
  expect(analysis.current.alertMsg).toBeNull();
  await waitFor(() => expect(analysis.current.stored?.text).toBe("Fast"));
});

test("a failure is told each time", async () => {
  const analysis = await open();
  const failed = { status: "error", message: "No luck" } as const;
  jest.mocked(generateAiAnalysis).mockResolvedValue(failed);
  for (const _ of [1, 2]) {
    await act(async () => void (await analysis.current.analyze(question)));
    expect(analysis.current.alertMsg).toBe("No luck");
    act(analysis.current.clearAlert);
  }
});
