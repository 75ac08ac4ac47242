import { act, renderHook } from "@testing-library/react-native";
import * as appwrite from "@/cloud/appwrite";
import { useLiveRead } from "@/db/live/useLiveRead";
import { getDayEntries } from "@/db/tables/entries";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { withDatabase } from "@/db/testing/withDatabase";
import { setAccountId } from "@/platform/accountId";
import type { Database } from "@/platform/database/database.types";
import { answerSync, emptyCloud } from "../../../e2e/backend/sync";
import { useSync } from "./useSync";

const NOW = "2026-03-05T10:00:00.000Z";
const DATE = "2026-03-05";

test("a screen reads once what a sync has brought, and not at all without news", async () => {
  jest.useFakeTimers({ now: new Date(NOW), advanceTimers: true });
  const cloud = emptyCloud();
  const rice = { food_name: "Rice", date: DATE, quantity: 100, kcal: 130, entry_type: "food" };
  const payload = JSON.stringify({ ...rice, id: "rice" });
  const row = { local_id: "rice", payload, updated_at: NOW, deleted_at: null };
  answerSync(cloud, { push: { entries: [row] } });
  jest.spyOn(appwrite, "runFunction").mockImplementation(async (id, request) => {
    const reply = id === "sync" ? answerSync(cloud, request) : {};
    return { responseStatusCode: 200, responseBody: JSON.stringify(reply) } as appwrite.Execution;
  });
  setAccountId("ann");

  const read = jest.fn((db: Database) => getDayEntries(db, DATE));
  const { result } = renderHook(() => ({ ...useSync(), entries: useLiveRead(read).value }), {
    wrapper: withDatabase(await openAppDatabase()),
  });
  await act(async () => {});
  read.mockClear();
  await act(() => result.current.sync());
  expect(result.current.entries).toMatchObject([{ id: "rice" }]);
  expect(read).toHaveBeenCalledTimes(1);
  await act(() => result.current.sync());
  expect(read).toHaveBeenCalledTimes(1);
});
