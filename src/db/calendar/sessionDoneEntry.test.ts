import { openAppDatabase } from "@/db/testing/openAppDatabase";
import type { Database } from "@/platform/database/database.types";
import type { SessionMetrics } from "@/records/sessionMetrics";
import { deleteEntry, getDayEntries } from "../tables/entries";
import {
  deleteEvent,
  getEventById,
  setSessionEstOverride,
  setSessionManualDone,
  upsertManualEvent,
} from "../tables/events";
import { addSession } from "../testing/addEvent";
import {
  backfillSessionDoneEntries,
  sessionDoneEntryId,
  sessionIdFromDoneEntryId,
} from "./sessionDoneEntry";

let db: Database;
beforeEach(async () => {
  db = await openAppDatabase();
});

const doneEntries = async () =>
  (await getDayEntries(db, "2024-03-05")).map(
    ({ id, food_name, kcal, carbs_g }) => `${id} ${food_name} ${kcal} kcal ${carbs_g} g`,
  );

test.each<[string, SessionMetrics, string[]]>([
  [
    "with an estimate",
    { description: "Easy\n\nEST_KCAL: 540\nEST_CARB_PCT: 60" },
    ["session-done:a Run 540 kcal 81 g"],
  ],
  [
    "with the user's energy",
    { description: "EST_KCAL: 540", estKcalOverride: 400 },
    ["session-done:a Run 400 kcal 100 g"],
  ],
  ["without an estimate", {}, ["session-done:a Run 0 kcal 0 g"]],
  ["with a negative estimate", { estKcalOverride: -5 }, ["session-done:a Run 0 kcal 0 g"]],
  ["paired with an activity", { estKcalOverride: 400, pairedActivityId: "i7" }, []],
])("a session %s counts when it is marked done", async (_, metrics, expected) => {
  await addSession(db, "a", metrics);
  await setSessionManualDone(db, "a", true);
  expect(await doneEntries()).toEqual(expected);
});

test("the entry follows the session", async () => {
  const entry = (kcal: number) => [`session-done:a Run ${kcal} kcal ${kcal / 4} g`];
  await addSession(db, "a");
  await Promise.all([
    setSessionManualDone(db, "a", true),
    setSessionEstOverride(db, "a", 400, null),
  ]);
  expect(await doneEntries()).toEqual(entry(400));

  await setSessionManualDone(db, "a", false);
  expect(await doneEntries()).toEqual([]);
  await setSessionManualDone(db, "a", true);
  expect(await doneEntries()).toEqual(entry(400));

  const session = await getEventById(db, "a");
  if (!session) throw new Error("The session is gone");
  await upsertManualEvent(db, { ...session, name: "Long run" });
  expect(await doneEntries()).toEqual(["session-done:a Long run 400 kcal 100 g"]);
  await deleteEvent(db, "a");
  expect(await doneEntries()).toEqual([]);
});

test("missing entries are made up for, deleted ones stay deleted", async () => {
  const done = { manualDone: true, estKcalOverride: 400 } as const;
  await addSession(db, "missing", done);
  await addSession(db, "paired", { ...done, pairedActivityId: "i7" });
  await addSession(db, "deleted", done, { deleted_at: "then" });
  await addSession(db, "without entry");
  await setSessionManualDone(db, "without entry", true);
  await deleteEntry(db, sessionDoneEntryId("without entry"));
  await backfillSessionDoneEntries(db);
  expect(await doneEntries()).toEqual(["session-done:missing Run 400 kcal 100 g"]);
});

test.each([
  ["session-done:intervals:5", "intervals:5"],
  ["session-done:", ""],
  ["intervals-session-done:5", null],
])("the entry %s belongs to the session %s", (entryId, sessionId) => {
  expect(sessionIdFromDoneEntryId(entryId)).toBe(sessionId);
});
