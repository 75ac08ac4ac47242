import { reconcileIntervalsSessions } from "@/db/calendar/reconcileIntervalsSessions";
import { syncSessionDoneEntry } from "@/db/calendar/sessionDoneEntry";
import { getDayEntries } from "@/db/tables/entries";
import { getEventById, listAllEvents, setEventFuel } from "@/db/tables/events";
import { addEvent, addSession } from "@/db/testing/addEvent";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import type { Database } from "@/platform/database/database.types";
import { defaultProfile } from "@/records/defaultProfile";
import type { IntervalsRace } from "@/records/intervals.types";
import {
  reconcileIntervalsEvents,
  reconcileIntervalsEventsKeepingPlan,
} from "./reconcileIntervalsEvents";

let db: Database;
beforeEach(async () => {
  db = await openAppDatabase();
  jest.useFakeTimers({ now: new Date("2024-03-05T08:00:00Z") });
});

const race = (changes: Partial<IntervalsRace> = {}): IntervalsRace => ({
  id: "1",
  name: "Marathon",
  date: "2024-03-09",
  priority: "A",
  sport: "Run",
  distanceM: 42_195,
  description: null,
  plannedTimeS: null,
  ...changes,
});
const sync = (...races: IntervalsRace[]) => reconcileIntervalsEvents(db, races);
const none = { added: 0, updated: 0, removed: 0 };

test("a new race gets a fuel plan and is written only once", async () => {
  const races = [race({ description: "Hilly" }), race({ id: "2", sport: null, distanceM: null })];
  expect(await sync(...races)).toEqual({ ...none, added: 2 });
  const stored = await listAllEvents(db);
  expect(stored).toMatchObject([
    {
      id: "intervals:1",
      source: "intervals",
      is_race: true,
      fuel_tier: "long",
      long_event: true,
      fuel_plan: true,
      event_json: '{"description":"Hilly"}',
    },
    { id: "intervals:2", fuel_tier: "short", fuel_plan: true },
  ]);

  jest.setSystemTime(new Date("2024-03-06T08:00:00Z"));
  expect(await sync(...races)).toEqual(none);
  expect(await listAllEvents(db)).toEqual(stored);
});

test("the user's fuelling outlives a change of the race, but not its deletion", async () => {
  await sync(race());
  const users = { fuel_tier: "ultra", expected_min: 300, fuel_plan: false } as const;
  await setEventFuel(db, "intervals:1", users);
  expect(await sync(race({ priority: "B" }))).toEqual({ ...none, updated: 1 });
  expect(await getEventById(db, "intervals:1")).toMatchObject({ ...users, priority: "B" });

  await addEvent(db, { id: "manual" });
  expect(await sync()).toEqual({ ...none, removed: 1 });
  expect(await listAllEvents(db)).toMatchObject([{ id: "manual" }]);

  expect(await sync(race())).toEqual({ ...none, updated: 1 });
  expect(await getEventById(db, "intervals:1")).toMatchObject({
    fuel_tier: "long",
    long_event: true,
    expected_min: null,
    fuel_plan: true,
  });
});

test("a workout that becomes a race stays in the calendar, and so does a race that becomes a workout", async () => {
  const metrics = { manualDone: true, estKcalOverride: 400 } as const;
  const row = { date: "2024-03-09", source: "intervals", intervals_id: "1", user_id: "I" } as const;
  await addSession(db, "intervals:1", metrics, row);
  await syncSessionDoneEntry(db, "intervals:1");
  const syncCalendar = async (races: IntervalsRace[], workouts: IntervalsRace[]) => {
    await sync(...races);
    const details = { plannedLoad: null, plannedIntensityPct: null, steps: null };
    const sessions = workouts.map((workout) => ({
      ...workout,
      ...details,
      pairedActivityId: null,
    }));
    await reconcileIntervalsSessions(db, sessions, "2024-03-01");
    return listAllEvents(db);
  };

  const raced = { kind: "event", name: "Marathon", is_race: true, fuel_tier: "long", user_id: "I" };
  expect(await syncCalendar([race()], [])).toMatchObject([{ ...raced, fuel_plan: true }]);
  expect(await getDayEntries(db, "2024-03-09")).toEqual([]);
  expect(await syncCalendar([race()], [])).toMatchObject([raced]);

  const planned = { kind: "session", is_race: false, priority: null, fuel_plan: false };
  expect(await syncCalendar([], [race()])).toMatchObject([planned]);
});

test.each<[string, string, IntervalsRace[], boolean]>([
  ["stays", "2024-03-09", [race()], false],
  ["is deleted", "2024-03-09", [], true],
  ["moves", "2024-03-09", [race({ date: "2024-03-10" })], true],
  ["gives way to another", "2024-03-09", [race({ id: "2" })], false],
  ["is today and deleted", "2024-03-05", [], true],
  ["was yesterday", "2024-03-04", [], false],
])("when the race of pre-event mode %s", async (_, date, races, endsMode) => {
  await sync(race({ date }));
  const updateProfile = jest.fn();
  const profile = { ...defaultProfile, pre_event_active: true, pre_event_date: date };
  await reconcileIntervalsEventsKeepingPlan(db, races, profile, updateProfile);
  expect(updateProfile.mock.calls).toEqual(endsMode ? [[{ pre_event_active: false }]] : []);
});
