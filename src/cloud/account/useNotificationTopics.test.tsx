import { notifyManager } from "@tanstack/react-query";
import { act, renderHook, waitFor } from "@testing-library/react-native";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { withDatabase } from "@/db/testing/withDatabase";
import { getAccountId, setAccountId } from "@/platform/accountId";
import { queryClient } from "@/platform/network/queryClient";
import * as service from "../appwrite";
import { connectBackend } from "../testing/connectBackend";
import { useNotificationTopics } from "./useNotificationTopics";
import { usePushTargetStore } from "./usePushTargetStore";

notifyManager.setScheduler((draw) => draw());
afterAll(() => queryClient.clear());

const subscribed = { sync: false };
let answers: ((execution: Partial<service.Execution>) => void)[];

beforeEach(() => {
  answers = [];
  subscribed.sync = false;
  jest.spyOn(service, "runFunction").mockImplementation(async (_, request) => {
    if ("action" in request && request.action === "list") {
      return {
        status: "completed",
        responseStatusCode: 200,
        responseBody: JSON.stringify(subscribed),
      } as service.Execution;
    }
    return new Promise((resolve) => answers.push((reply) => resolve(reply as service.Execution)));
  });
  usePushTargetStore.setState({ targetId: "phone" });
  setAccountId("ann");
});

const done = {
  status: "completed",
  responseStatusCode: 200,
  responseBody: "",
} as service.Execution;
const refused = { ...done, responseStatusCode: 500 };

async function openTopics() {
  const wrapper = withDatabase(await openAppDatabase());
  const { result } = renderHook(useNotificationTopics, { wrapper });
  await waitFor(() => expect(result.current.isLoading).toBe(false));
  return result;
}

test("a switch moves at once, and back when the change fails", async () => {
  const topics = await openTopics();
  act(() => void topics.current.toggle("sync", true));
  expect(topics.current).toMatchObject({
    subscriptions: { sync: true },
    pendingTopics: { sync: 1 },
  });
  await act(async () => answers[0]?.(refused));
  expect(topics.current).toMatchObject({
    subscriptions: { sync: false },
    pendingTopics: {},
    toggleErrorTopic: "sync",
  });
});

test("only the last of two quick changes decides", async () => {
  const topics = await openTopics();
  act(() => void topics.current.toggle("sync", true));
  act(() => void topics.current.toggle("sync", false));
  act(() => void topics.current.toggle("sync", true));
  await act(async () => answers[0]?.(refused));
  await act(async () => answers[1]?.(refused));
  expect(topics.current).toMatchObject({ subscriptions: { sync: true }, toggleErrorTopic: null });
  // What the server says in the end counts.
  await act(async () => answers[2]?.(done));
  expect(topics.current.subscriptions).toEqual({ sync: false });
});

test("a session that was ended elsewhere is over here, too", async () => {
  connectBackend();
  const refusal = Object.assign(new Error(), { name: "AppwriteException", code: 401 });
  jest.spyOn(service, "runFunction").mockRejectedValue(refusal);
  await openTopics();
  await waitFor(() => expect(getAccountId()).toBeNull());
});
