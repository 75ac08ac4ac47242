import "@/i18n/i18n";
import { act, renderHook } from "@testing-library/react-native";
import { updateActivity } from "@/db/tables/activityEntries";
import { deleteEntry, getDayEntries } from "@/db/tables/entries";
import { getEventById, listAllEvents, setSessionManualDone } from "@/db/tables/events";
import { addEntry } from "@/db/testing/addEntry";
import { addEvent, addSession } from "@/db/testing/addEvent";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { withDatabase } from "@/db/testing/withDatabase";
import { useProfileStore } from "@/diet/profile/useProfileStore";
import type { Database } from "@/platform/database/database.types";
import { deleteActivity } from "@/training/activities/deleteActivity";
import { IntervalsIcuError } from "./api/IntervalsIcuError";
import { requestIntervals } from "./api/requestIntervals";
import { useIntervalsStore } from "./useIntervalsStore";
import { useIntervalsSyncAll } from "./useIntervalsSyncAll";

jest.mock("./api/requestIntervals", () => ({
  ...jest.requireActual("./api/requestIntervals"),
  requestIntervals: jest.fn(),
}));

const TODAY = "2026-03-25";
const YESTERDAY = "2026-03-24";

type Item = Record<string, unknown>;
/** What the platform has: activities by their day, and the calendar. An error is its refusal. */
let activities: Record<string, Item[] | Error>;
let calendar: Item[] | Error;
let db: Database;

const busy = new IntervalsIcuError("intervals.icu request failed: 503");
const run = (id: string, changes: Item = {}) => ({ id, name: id, calories: 400, ...changes });
const workout = (id: number, date: string, changes: Item = {}) => ({
  id,
  category: "WORKOUT",
  name: `Workout ${id}`,
  start_date_local: `${date}T00:00:00`,
  ...changes,
});

beforeEach(async () => {
  jest.useFakeTimers({ now: new Date(`${TODAY}T10:00`), doNotFake: ["setImmediate"] });
  jest.spyOn(console, "warn").mockImplementation();
  db = await openAppDatabase();
  useProfileStore.setState(useProfileStore.getInitialState());
  await useProfileStore
    .getState()
    .update(db, { intervals_icu_api_key: "key", intervals_icu_athlete_id: "i1" });
  useIntervalsStore.setState({ lastEventsSyncAt: null });

  activities = {};
  calendar = [];
  jest
    .mocked(requestIntervals)
    .mockReset()
    .mockImplementation(async (_key, path) => {
      const [, list, from = "", to = ""] =
        /^\/athlete\/i1\/(\w+)\?oldest=(.*)&newest=([\d-]*)/.exec(path) ?? [];
      // The calendar comes first.
      if (list === "activities") await new Promise(setImmediate);
      const days = Object.keys(activities).filter((day) => day >= from && day <= to);
      const replies = list === "events" ? [calendar] : days.map((day) => activities[day]);
      return replies.flatMap((reply) => {
        if (reply instanceof Error) throw reply;
        return reply ?? [];
      });
    });
});
afterEach(() => jest.useRealTimers());

async function show(date = TODAY) {
  const { result } = renderHook(() => useIntervalsSyncAll(date), { wrapper: withDatabase(db) });
  await act(() => new Promise(setImmediate));
  const sync = async (options?: Parameters<typeof result.current.sync>[0]) => {
    await act(() => result.current.sync(options));
    return result.current.alert?.message.split("\n");
  };
  return { result, sync };
}

const burnedOn = async (date: string) =>
  (await getDayEntries(db, date)).map(({ id, kcal, carbs_g }) => [id, kcal, carbs_g]);

test("a sync tells what has changed, and leaves the user's own figures alone", async () => {
  const { result, sync } = await show();
  activities[TODAY] = [
    run("a"),
    run("b"),
    run("slept", { calories: 0 }),
    run("?", { calories: null }),
  ];
  calendar = [
    { ...workout(1, "2026-05-01"), category: "RACE_A" },
    { ...workout(2, YESTERDAY), category: "RACE_B" },
    workout(3, YESTERDAY),
  ];
  await addEvent(db, { id: "own", date: YESTERDAY, source: "manual" });
  await addEvent(db, {
    id: "intervals:9",
    intervals_id: "9",
    date: YESTERDAY,
    source: "intervals",
  });
  expect(await sync()).toEqual([
    "Synced 2 activities from intervals.icu",
    "Events synced: 2 added, 0 updated, 1 removed",
  ]);
  expect(await burnedOn(TODAY)).toEqual([
    ["intervals-a", 400, 100],
    ["intervals-b", 400, 100],
  ]);
  expect((await listAllEvents(db)).map(({ id }) => id)).toEqual([
    "own",
    "intervals:3",
    "intervals:1",
  ]);
  expect(result.current.events).toMatchObject([{ id: "intervals:1" }]);

  await updateActivity(db, "intervals-a", { food_name: "Mine", kcal: 350, carbs_g: 50 });
  await deleteEntry(db, "intervals-b");
  activities[TODAY] = [run("a", { calories: 999, moving_time: 60 }), run("b")];
  expect(await sync()).toEqual([
    "Synced 2 activities from intervals.icu",
    "Events already up to date with intervals.icu",
  ]);
  expect(await burnedOn(TODAY)).toEqual([
    ["intervals-a", 350, 50],
    ["intervals-b", 400, 100],
  ]);
  expect((await sync())?.[0]).toBe("No new activities to sync");
});

test("one half of a sync outlives the failure of the other", async () => {
  const { result, sync } = await show(YESTERDAY);
  activities[YESTERDAY] = [run("a")];
  calendar = busy;
  expect(await sync()).toEqual([
    "Synced 1 activity from intervals.icu",
    "Couldn't sync events from intervals.icu: intervals.icu request failed: 503",
  ]);
  expect(result.current).toMatchObject({ lastSyncedAt: null, syncing: false });
  expect(await burnedOn(YESTERDAY)).toHaveLength(1);

  activities[YESTERDAY] = busy;
  calendar = [workout(1, TODAY)];
  expect(await sync()).toEqual([
    "Couldn't sync from intervals.icu: intervals.icu request failed: 503",
    "Events synced: 1 added, 0 updated, 0 removed",
  ]);
  expect(result.current.lastSyncedAt).toBe("2026-03-25T09:00:00.000Z");
});

test("a pull of the events alone makes way for a sync that runs", async () => {
  const { result, sync } = await show();
  activities[TODAY] = [run("a")];
  expect(await sync({ eventsOnly: true, intro: "Week written" })).toEqual([
    "Week written",
    "Events already up to date with intervals.icu",
  ]);
  jest.mocked(requestIntervals).mockClear();

  await act(async () => {
    await Promise.all([result.current.sync(), result.current.sync({ eventsOnly: true })]);
  });
  expect(requestIntervals).toHaveBeenCalledTimes(2);
});

/** A workout on a day that the user marked done, for 500 kcal. */
async function addDoneSession(date: string) {
  const metrics = { estKcalOverride: 500, estCarbPctOverride: 80 };
  await addSession(db, "intervals:1", metrics, {
    date,
    source: "intervals",
    intervals_id: "1",
  });
  await setSessionManualDone(db, "intervals:1", true);
  calendar = [workout(1, date)];
}
const pair = (date: string) => {
  calendar = [workout(1, date, { paired_activity_id: "a" })];
};
const DONE = ["session-done:intervals:1", 500, 100];

test.each<[string, Item[] | Error, unknown[]]>([
  ["is logged in its place", [run("a")], ["intervals-a", 400, 100]],
  [
    "takes over its energy for want of any",
    [run("a", { calories: null })],
    ["intervals-a", 500, 100],
  ],
  ["counts too when its day doesn't list it", [], ["intervals-a", 500, 100]],
  ["leaves it alone while it can't be read", busy, DONE],
])("the activity of a session that was marked done %s", async (_case, reply, entry) => {
  await addDoneSession(YESTERDAY);
  expect(await burnedOn(YESTERDAY)).toEqual([DONE]);

  activities[YESTERDAY] = reply;
  pair(YESTERDAY);
  const { sync } = await show();
  await sync();
  expect(await burnedOn(YESTERDAY)).toEqual([entry]);

  // What the user then deletes stays deleted.
  await deleteEntry(db, "intervals-a");
  await sync();
  expect(await burnedOn(YESTERDAY)).toEqual(entry === DONE ? [DONE] : []);
  expect(await getEventById(db, "intervals:1")).not.toBeNull();
});

test("the activity of a session that was done a day early counts on its own day", async () => {
  await addDoneSession(TODAY);
  activities[YESTERDAY] = [run("a", { start_date_local: `${YESTERDAY}T18:00:00` })];
  pair(TODAY);
  await pull();
  expect(await burnedOn(TODAY)).toEqual([]);
  expect(await burnedOn(YESTERDAY)).toEqual([["intervals-a", 400, 100]]);
});

/** Syncs a day, once or several times at once. */
async function pull(date = TODAY, times = 1) {
  const { result } = await show(date);
  await act(async () => {
    await Promise.all(Array.from({ length: times }, () => result.current.sync()));
  });
}

test.each<[string, () => Promise<void>]>([
  [
    "its calendar can't be read",
    async () => {
      activities[TODAY] = [run("a", { paired_event_id: 1 })];
      calendar = busy;
      await pull();
    },
  ],
  [
    "it is pulled twice at once",
    async () => {
      activities[TODAY] = [run("a")];
      pair(TODAY);
      await pull(TODAY, 2);
    },
  ],
  [
    "its activity was deleted as a second one, and is paired later",
    async () => {
      activities[TODAY] = [run("a")];
      await pull();
      await deleteActivity(db, "intervals-a");
      pair(TODAY);
      await pull(YESTERDAY);
    },
  ],
  [
    "the entry of the mark was deleted as a second one",
    async () => {
      activities[TODAY] = [run("a")];
      await pull();
      await deleteActivity(db, "session-done:intervals:1");
      await pull();
    },
  ],
  [
    "its activity moves to the right day",
    async () => {
      activities[YESTERDAY] = [run("a")];
      pair(TODAY);
      await pull(YESTERDAY);
      activities = { [TODAY]: [run("a")] };
      await pull();
    },
  ],
])("a training that was marked done counts once when %s", async (_case, happen) => {
  await addDoneSession(TODAY);
  await happen();
  expect(await burnedOn(TODAY)).toEqual([["intervals-a", 400, 100]]);
  expect(await burnedOn(YESTERDAY)).toEqual([]);
});

test.each<[string, Item[], Item, unknown[][]]>([
  ["is deleted makes way for the mark again", [], {}, [DONE]],
  [
    "is uploaded anew makes way for the new one",
    [run("b")],
    { paired_activity_id: "b" },
    [["intervals-b", 400, 100]],
  ],
  [
    "turns out to be another training counts beside the mark",
    [run("a")],
    {},
    [["intervals-a", 400, 100], DONE],
  ],
])("an activity that %s", async (_case, nowThere, pairing, counted) => {
  await addDoneSession(TODAY);
  activities[TODAY] = [run("a")];
  pair(TODAY);
  await pull();
  expect(await burnedOn(TODAY)).toEqual([["intervals-a", 400, 100]]);

  activities[TODAY] = nowThere;
  calendar = [workout(1, TODAY, pairing)];
  await pull();
  expect((await burnedOn(TODAY)).sort()).toEqual(counted);
});

test("an activity that was split, moved or deleted on the platform counts as it does there", async () => {
  activities[TODAY] = [run("split"), run("moved"), run("deleted")];
  await pull();
  await updateActivity(db, "intervals-moved", { food_name: "Mine", kcal: 350, carbs_g: 50 });

  activities = {
    [TODAY]: [run("half"), run("other half")],
    [YESTERDAY]: [run("moved", { start_date_local: `${YESTERDAY}T23:30:00` })],
  };
  await pull();
  expect((await burnedOn(TODAY)).map(([id]) => id)).toEqual([
    "intervals-half",
    "intervals-other half",
  ]);
  expect(await burnedOn(YESTERDAY)).toEqual([["intervals-moved", 350, 50]]);
});

test("activities of another athlete, or of nobody knows whom, stay as the user has them", async () => {
  const connect = (intervals_icu_athlete_id: string) =>
    act(() => useProfileStore.getState().update(db, { intervals_icu_athlete_id }));
  await addEntry(db, {
    id: "intervals-old",
    date: TODAY,
    entry_type: "activity",
    source: "intervals_icu",
    kcal: 300,
    carbs_g: 75,
  });
  activities[TODAY] = [run("a"), run("b")];
  await pull();
  await updateActivity(db, "intervals-a", { food_name: "Mine", kcal: 350, carbs_g: 50 });

  await connect("i2");
  await pull();
  expect(await burnedOn(TODAY)).toEqual([
    ["intervals-old", 300, 75],
    ["intervals-a", 350, 50],
    ["intervals-b", 400, 100],
  ]);

  await connect("i1");
  activities[TODAY] = [run("a")];
  await pull();
  expect(await burnedOn(TODAY)).toEqual([
    ["intervals-old", 300, 75],
    ["intervals-a", 350, 50],
  ]);
});

test.each([
  ["with its day", TODAY, TODAY],
  ["on the day after", YESTERDAY, TODAY],
  ["with its day a month later", "2026-02-25", "2026-02-25"],
])(
  "the activity of a training that was split counts as its halves, pulled %s",
  async (_, day, pulled) => {
    const half = (id: string, changes: Item = {}) =>
      run(id, { calories: 200, start_date_local: `${day}T10:00:00`, ...changes });
    await addDoneSession(day);
    activities[day] = [run("a", { paired_event_id: 1 }), half("unwanted")];
    pair(day);
    await pull(day);
    await deleteEntry(db, "intervals-unwanted");
    jest.mocked(requestIntervals).mockClear();

    activities[day] = [half("b", { paired_event_id: 1 }), half("c")];
    // A pull of its own day would bring it back.
    if (pulled !== day) activities[day].push(half("unwanted"));
    calendar = day < "2026-03-18" ? [] : [workout(1, day, { paired_activity_id: "b" })];
    await pull(pulled);
    expect(await burnedOn(day)).toEqual([
      ["intervals-b", 200, 50],
      ["intervals-c", 200, 50],
    ]);
    // The day, the calendar, and once what is around the day.
    expect(requestIntervals).toHaveBeenCalledTimes(3);

    activities = {};
    calendar = calendar.map(() => workout(1, day));
    await pull(day);
    expect(await burnedOn(day)).toEqual([DONE]);
  },
);
