import "@/i18n/i18n";
import { setSession } from "@/cloud/account/session";
import * as appwrite from "@/cloud/appwrite";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { useNotificationStore } from "@/notifications/center/useNotificationStore";
import { answerSync, emptyCloud } from "../../../e2e/backend/sync";
import { syncUnseen } from "./syncUnseen";

const USER = {
  $id: "ann",
  email: "",
  name: "",
  emailVerification: false,
  $createdAt: "",
  prefs: {},
};

test.each([
  ["says nothing when it went well", USER, true, []],
  ["tells of its failure", USER, false, ["Sync failed"]],
  ["says nothing when nobody is signed in", null, false, []],
])("a sync from the launcher %s", async (_case, account, isOnline, told) => {
  jest.spyOn(console, "warn").mockImplementation();
  useNotificationStore.setState({ entries: [] });
  const run = jest.spyOn(appwrite, "runFunction").mockClear();
  run.mockImplementation(async (_id, body) => {
    if (!isOnline) throw new Error("Network request failed");
    const responseBody = JSON.stringify(answerSync(emptyCloud(), body));
    const execution = { responseStatusCode: 200, status: "completed", errors: "", responseBody };
    return execution as appwrite.Execution;
  });
  setSession(account);
  await syncUnseen(await openAppDatabase());
  expect(useNotificationStore.getState().entries.map(({ title }) => title)).toEqual(told);
  expect(run.mock.calls.length > 0).toBe(account !== null);
});
