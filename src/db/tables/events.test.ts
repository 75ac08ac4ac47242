import { openAppDatabase } from "@/db/testing/openAppDatabase";
import type { Database } from "@/platform/database/database.types";
import { addEvent, addSession } from "../testing/addEvent";
import {
  deleteEvent,
  getDeletedEvents,
  getEventById,
  listAllEvents,
  listEventsOrTombstones,
  listSessionsByIntervalsIds,
  listSessionsOnDate,
  listUpcomingEvents,
  listUpcomingSessions,
  setEventFuel,
  softDeleteIntervalsSessionsByIds,
  unqueueEventsOnDate,
  upsertManualEvent,
} from "./events";

let db: Database;
beforeEach(async () => {
  db = await openAppDatabase();
});

const ids = (events: { id: string }[]) => events.map(({ id }) => id);

test("each list holds what is live, by date", async () => {
  await addEvent(db, { id: "late race", date: "2024-03-07" });
  await addEvent(db, { id: "race" });
  await addEvent(db, { id: "past race", date: "2024-03-04" });
  await addEvent(db, { id: "deleted race", deleted_at: "then" });
  await addSession(db, "late session", {}, { date: "2024-03-06", intervals_id: "2" });
  await addSession(db, "session", {}, { intervals_id: "1" });
  await addSession(db, "deleted session", {}, { intervals_id: "3", deleted_at: "then" });

  expect(ids(await listUpcomingEvents(db, "2024-03-05"))).toEqual(["race", "late race"]);
  expect(ids(await listUpcomingSessions(db, "2024-03-05"))).toEqual(["session", "late session"]);
  expect(ids(await listSessionsOnDate(db, "2024-03-05"))).toEqual(["session"]);
  expect(ids(await listSessionsByIntervalsIds(db, ["3", "2", "1", "0"]))).toEqual([
    "session",
    "late session",
  ]);
  expect(ids(await listAllEvents(db))).toEqual([
    "past race",
    "race",
    "session",
    "late session",
    "late race",
  ]);
  expect(ids(await getDeletedEvents(db))).toEqual(["deleted race", "deleted session"]);
  expect(await getEventById(db, "race")).toMatchObject({ id: "race", is_race: true });
  expect(await getEventById(db, "deleted race")).toBeNull();
  expect(ids(await listEventsOrTombstones(db, ["deleted race", "none"]))).toEqual(["deleted race"]);
});

test("an event that is saved replaces the stored one, even a deleted one", async () => {
  await addEvent(db, { id: "race", distance_m: 10_000, sport: "Run" });
  await deleteEvent(db, "race");
  await upsertManualEvent(db, {
    id: "race",
    name: "Marathon",
    date: "2024-05-01",
    source: "intervals",
    fuel_tier: "long",
    fuel_plan: true,
  });
  expect(await getEventById(db, "race")).toMatchObject({
    name: "Marathon",
    source: "manual",
    kind: "event",
    distance_m: null,
    fuel_tier: "long",
    long_event: true,
    fuel_plan: true,
  });
});

test.each([
  ["nothing", {}, 0, {}],
  ["a long tier", { fuel_tier: "ultra" }, 1, { fuel_tier: "ultra", long_event: true }],
  ["a short tier", { fuel_tier: "medium" }, 1, { fuel_tier: "medium", long_event: false }],
  ["no duration", { expected_min: null }, 1, { expected_min: null }],
  ["no plan", { fuel_plan: false }, 1, { fuel_plan: false }],
] as const)("the fuelling of an event changes by %s", async (_, settings, changes, expected) => {
  await addEvent(db, { id: "race", fuel_tier: "long", expected_min: 200, fuel_plan: 1 });
  const before = await getEventById(db, "race");
  expect(await setEventFuel(db, "race", settings)).toMatchObject({ changes });
  const after = await getEventById(db, "race");
  expect(after).toEqual({ ...before, ...expected, updated_at: after?.updated_at });
});

test("only the events of the day lose their fuel plan", async () => {
  await addEvent(db, { id: "race", fuel_plan: 1 });
  await addEvent(db, { id: "without a plan" });
  await addEvent(db, { id: "late race", date: "2024-03-07", fuel_plan: 1 });
  expect(await unqueueEventsOnDate(db, "2024-03-05")).toMatchObject({ changes: 1 });
  const queued = (await listAllEvents(db)).filter(({ fuel_plan }) => fuel_plan);
  expect(ids(queued)).toEqual(["late race"]);
});

test("sessions of a plan leave the calendar unless they were done", async () => {
  const row = (intervals_id: string) => ({ source: "intervals", intervals_id }) as const;
  await addSession(db, "planned", {}, row("1"));
  await addSession(db, "without metrics", {}, { ...row("2"), event_json: null });
  await addSession(db, "done", { manualDone: true }, row("3"));
  await addSession(db, "of another plan", {}, row("4"));
  await softDeleteIntervalsSessionsByIds(db, []);
  await softDeleteIntervalsSessionsByIds(db, ["1", "2", "3"]);
  expect(ids(await listAllEvents(db))).toEqual(["done", "of another plan"]);
});
