import { exportAllData } from "@/db/allData/exportAllData";
import {
  deleteDish,
  getDishWithIngredients,
  insertDish,
  updateDishIngredientWeights,
} from "@/db/tables/dishes";
import { incrementEntryPieces } from "@/db/tables/entries";
import { addEntry } from "@/db/testing/addEntry";
import { fillTables } from "@/db/testing/fillTables";
import type { Database } from "@/platform/database/database.types";
import { defaultProfile } from "@/records/defaultProfile";
import { nowIso } from "@/values/dates";
import { answerSync, type Cloud, emptyCloud } from "../../../e2e/backend/sync";
import { editAtRandom, randomFrom } from "./testing/editAtRandom";
import { type Answer, openPhone, type Phone } from "./testing/openPhone";

const MINUTE_MS = 60_000;
const HOUR_MS = 60 * MINUTE_MS;
const EDITS = 1000;

const now = new Date("2026-03-05T10:00:00Z");
const doNotFake = ["nextTick", "queueMicrotask", "setImmediate"] as const;
beforeEach(() => {
  jest.useFakeTimers({ now, doNotFake: [...doNotFake, "setTimeout", "clearTimeout"] });
  jest.spyOn(console, "warn").mockImplementation();
});

test("after a thousand changes in six weeks three phones hold the same, whatever went wrong", async () => {
  const random = randomFrom(7);
  // The ids decide between rows of one time.
  const randomForIds = randomFrom(7);
  jest.spyOn(Math, "random").mockImplementation(() => randomForIds(1e9) / 1e9);
  const cloud = emptyCloud();
  let timeMs = Date.now();
  let edits = 0;
  let isCalm = false;
  const goesWrong = (oneIn: number) => !isCalm && random(oneIn) === 0;

  const edit = (phone: Phone, clockMs: number) => {
    timeMs += random(2 * HOUR_MS);
    jest.setSystemTime(timeMs + clockMs);
    return editAtRandom(phone, random, ++edits);
  };
  const sync = async (phone: Phone, clockMs: number) => {
    timeMs += 1_000;
    jest.setSystemTime(timeMs + clockMs);
    const { recordSync } = phone.useSyncStore.getState();
    // As when the app ends before it has noted what it did.
    if (goesWrong(6)) phone.useSyncStore.setState({ recordSync: () => {} });
    const outcome = phone.sync();
    await (isCalm ? outcome : outcome.catch(({ message }) => expect(message).toBe("offline")));
    phone.useSyncStore.setState({ recordSync });
  };
  const open = async (clockMs: number) => {
    const editMeanwhile = async () => {
      if (edits < EDITS && goesWrong(2)) await edit(phone, clockMs);
    };
    const phone: Phone = await openPhone(async (id, request) => {
      await editMeanwhile();
      timeMs += 1_000;
      const reply = await answerFrom(cloud, () => timeMs)(id, request);
      await editMeanwhile();
      timeMs += 2_000;
      jest.setSystemTime(timeMs + clockMs);
      // The cloud has done its part by then.
      if (goesWrong(5)) throw new Error("offline");
      return reply;
    });
    return [phone, clockMs] as const;
  };

  const phones = [await open(7 * MINUTE_MS), await open(-3 * MINUTE_MS), await open(0)];
  while (edits < EDITS) {
    const work = random(20) === 0 ? sync : edit;
    await work(...(phones[random(3)] as (typeof phones)[0]));
  }
  isCalm = true;
  phones.push(await open(0));
  for (const phone of [phones, phones, phones, phones].flat()) await sync(...phone);

  const [diary, ...others] = await Promise.all(phones.map(([phone]) => readDiary(phone)));
  for (const other of others) expect(other).toEqual(diary);
  for (const [phone] of phones) expect(await listMissingFood(phone, cloud)).toEqual([]);
});

test("another phone gets the rows of every table", async () => {
  jest.setSystemTime(new Date("2025-03-06T10:00:00Z"));
  const cloud = emptyCloud();
  const sender = await openPhone(answerFrom(cloud));
  await fillTables(sender.db);
  // The cloud gets the basket from its store.
  await sender.db.exec("DELETE FROM basket_items");
  await sender.sync();
  const receiver = await openPhone(answerFrom(cloud));
  await receiver.sync();
  expect(Object.keys(await readDiary(receiver))).toEqual(Object.keys(await readDiary(sender)));
});

test("a change arrives although the phone's first sync found its clock ahead", async () => {
  const cloud = emptyCloud();
  const ahead = 10 * MINUTE_MS;
  const phone = await openPhone(answerFrom(cloud, () => Date.now() - ahead));
  await addEntry(phone.db, { id: "entry", date: "2026-03-05" });
  await phone.sync();
  jest.setSystemTime(Date.now() + MINUTE_MS);
  await incrementEntryPieces(phone.db, "entry");
  await phone.sync();
  expect(cloud.tables.entries.get("entry")?.row.payload).toContain('"pieces":2');
});

test.each([-1, 1])("changes arrive although the clock was set by %i day", async (days) => {
  const cloud = emptyCloud();
  let clockMs = 0;
  const serverTime = () => Date.now() - clockMs;
  const phone = await openPhone(answerFrom(cloud, serverTime));
  await addEntry(phone.db, { id: "edited", date: "2026-03-05" });
  await phone.sync();
  jest.setSystemTime(Date.now() + MINUTE_MS);
  await incrementEntryPieces(phone.db, "edited");
  clockMs = days * 24 * HOUR_MS;
  jest.setSystemTime(Date.now() + clockMs + MINUTE_MS);
  await addEntry(phone.db, { id: "new", date: "2026-03-05" });
  await phone.sync();

  const rows = [...cloud.tables.entries.values()].map(({ row }) => row);
  expect(rows.map(({ local_id }) => local_id)).toEqual(["edited", "new"]);
  expect(rows[0]?.payload).toContain('"pieces":2');
  // A later time would keep other phones' changes away.
  const latest = new Date(serverTime()).toISOString();
  expect(rows.filter(({ updated_at }) => updated_at > latest)).toEqual([]);
});

test.each(["first", "next"])(
  "changes arrive although a clock was ahead until the %s sync",
  async (sync) => {
    const cloud = emptyCloud();
    let clockMs = 24 * HOUR_MS;
    jest.setSystemTime(Date.now() + clockMs);
    const phone = await openPhone(answerFrom(cloud, () => Date.now() - clockMs));
    if (sync === "next") await phone.sync();
    const basket = phone.useSimulationBasketStore.getState();
    const fig = { food_name: "Fig", quantity: 1, kcal: 1, tag_id: null };
    const addFig = () =>
      basket.add(phone.db, { ...fig, protein_g: 0, fat_g: 0, carbs_g: 0, fiber_g: 0 });
    await addEntry(phone.db, { id: "entry", date: "2026-03-05" });
    await addFig();
    jest.setSystemTime(Date.now() - clockMs + MINUTE_MS);
    clockMs = 0;
    await phone.sync();
    jest.setSystemTime(Date.now() + MINUTE_MS);
    await incrementEntryPieces(phone.db, "entry");
    await addFig();
    await phone.sync();
    expect(cloud.tables.entries.get("entry")?.row.payload).toContain('"pieces":2');
    const items = cloud.tables.basket_items.get("basket_simulation")?.row.payload ?? "";
    expect(JSON.parse(items)).toHaveLength(2);
  },
);

test.each([
  ["right", 0, 0],
  ["ahead", 2 * MINUTE_MS, -24 * HOUR_MS],
])(
  "a change made while the clock is behind arrives although it was %s at the last sync",
  async (_, before, after) => {
    const cloud = emptyCloud();
    let clockMs = 0;
    const setClock = (aheadMs: number) => {
      jest.setSystemTime(Date.now() + MINUTE_MS + aheadMs - clockMs);
      clockMs = aheadMs;
    };
    const phone = await openPhone(answerFrom(cloud, () => Date.now() - clockMs));
    setClock(before);
    await addEntry(phone.db, { id: "entry", date: "2026-03-05" });
    await phone.sync();
    setClock(-24 * HOUR_MS);
    await phone.incrementEntryPieces(phone.db, "entry");
    setClock(after);
    await phone.sync();
    expect(cloud.tables.entries.get("entry")?.row.payload).toContain('"pieces":2');
  },
);

test.each<[string, (db: Database) => Promise<unknown>, number[]]>([
  ["deletes it", (db) => deleteDish(db, "soup"), [50, 100]],
  [
    "weighs the rest",
    (db) => updateDishIngredientWeights(db, "soup", { "soup-ing-1": 7 }),
    [50, 7],
  ],
])(
  "a dish that is weighed keeps all its ingredients when another phone %s",
  async (_, change, expected) => {
    const cloud = emptyCloud();
    const weighing = await openPhone(answerFrom(cloud));
    const other = await openPhone(answerFrom(cloud));
    const per100 = { kcal_per_100: 1, protein_per_100: 0, fat_per_100: 0, carbs_per_100: 0 };
    const food = {
      ...per100,
      fiber_per_100: 0,
      weight: 100,
      macro_mode: "per100",
      pieces: null,
    } as const;
    const ingredients = ["Leek", "Salt"].map((food_name) => ({ ...food, food_name }));
    await insertDish(weighing.db, "soup", "Soup", ingredients);
    for (const step of [
      weighing.sync,
      other.sync,
      () => change(other.db),
      () => updateDishIngredientWeights(weighing.db, "soup", { "soup-ing-0": 50 }),
      other.sync,
      weighing.sync,
      // Brings back what it has deleted with the dish, and sends it with the next one.
      other.sync,
      other.sync,
      weighing.sync,
    ]) {
      jest.setSystemTime(Date.now() + MINUTE_MS);
      await step();
    }
    for (const { db } of [weighing, other]) {
      const dish = await getDishWithIngredients(db, "soup");
      expect(dish?.ingredients.map(({ weight }) => weight)).toEqual(expected);
    }
  },
);

test("a log of years goes out in several calls, and none of it comes back", async () => {
  const cloud = emptyCloud();
  const pulled: number[] = [];
  const phone = await openPhone(async (id, request) => {
    const { responseBody = "" } = await answerFrom(cloud)(id, request);
    const { pull } = JSON.parse(responseBody);
    if (pull) pulled.push(pull.entries.length);
    return { responseBody };
  });
  await phone.db.exec(`
    WITH RECURSIVE numbers (n) AS (SELECT 1 UNION ALL SELECT n + 1 FROM numbers WHERE n < 2001)
    INSERT INTO entries (id, food_name, date, kcal, updated_at)
      SELECT n, 'Rice', '2026-03-05', 1, '2026-03-05T09:00:00.000Z' FROM numbers;
  `);
  await phone.sync();
  expect(cloud.tables.entries.size).toBe(2001);
  // The first one only asked for the time.
  expect(pulled).toEqual([0, 0, 0]);
});

function answerFrom(cloud: Cloud, clock = Date.now): Answer {
  return async (id, request) => ({
    responseBody: JSON.stringify(
      id === "sync" ? answerSync(cloud, request, clock()) : { communityEnabled: true },
    ),
  });
}

/** All live rows by table and id, but for what each phone has for itself or sums up by itself. */
async function readDiary({ db }: Phone): Promise<Record<string, object>> {
  const { profile, note, entries_archive, training_plan_weeks, ...lists } = await exportAllData(db);
  const planIds = new Set(lists.training_plans.map(({ id }) => id));
  // No screen shows those of a plan that was deleted before this phone could know it.
  const weeks = training_plan_weeks.filter(({ plan_id }) => planIds.has(plan_id));
  const rows = Object.entries({ ...lists, weeks, note: [note] }).flatMap(([table, some]) =>
    some.map((row) => {
      const { user_id, updated_at, enabled, ...shared } = { ...row } as Record<string, unknown>;
      return [`${table} ${shared.id ?? shared.date}`, shared];
    }),
  );
  return Object.fromEntries(rows);
}

/** The days with more food in the cloud, which keeps every entry, than on the phone. */
async function listMissingFood({ db }: Phone, cloud: Cloud): Promise<string[]> {
  const days = await db.all<{ date: string; count: number }>(
    `SELECT date, entry_count AS count FROM entries_archive UNION ALL
     SELECT date, count(*) FROM entries WHERE entry_type = 'food' AND deleted_at IS NULL GROUP BY date`,
  );
  const counts = new Map(days.map(({ date, count }) => [date, count]));
  for (const { row } of cloud.tables.entries.values()) {
    const { date, entry_type } = JSON.parse(row.payload);
    if (row.deleted_at === null && entry_type === "food") {
      counts.set(date, (counts.get(date) ?? 0) - 1);
    }
  }
  return [...counts].filter(([, count]) => count < 0).map(([date]) => date);
}

describe("a sync that goes wrong", () => {
  let cloud: Cloud;
  let phone: Phone;
  let distort: (reply: Record<string, unknown>) => ReturnType<Answer>;
  let answerCommunity: Answer;

  beforeEach(async () => {
    cloud = emptyCloud();
    const other = await openPhone(answerFrom(cloud));
    await addEntry(other.db, { id: "elsewhere", date: "2026-03-05" });
    await other.sync();
    answerCommunity = answerFrom(cloud);
    phone = await openPhone(async (id, request) => {
      if (id !== "sync") return answerCommunity(id, request);
      const { responseBody = "" } = await answerFrom(cloud)(id, request);
      return distort(JSON.parse(responseBody));
    });
    await addEntry(phone.db, { id: "here", date: "2026-03-05" });
  });

  const replyWith = (changes: object) => async (reply: object) => ({
    responseBody: JSON.stringify({ ...reply, ...changes }),
  });
  const entries = () => phone.db.all<{ id: string }>("SELECT id FROM entries ORDER BY id");

  test.each<[string, typeof distort, string | null, boolean]>([
    ["a refused row", replyWith({ pushErrors: { entries: "no" } }), "all records", true],
    ["a row that can't be read", replyWith({ pullErrors: { notes: "no" } }), "all records", true],
    ["no count of archived days", replyWith({ pushed: {} }), null, true],
    ["no readable time", replyWith({ serverTime: "noon" }), null, true],
    ["no list of tags", replyWith({ pull: { entries: [] } }), "lacks", false],
    ["no JSON", async () => ({ responseBody: "<html>" }), "Invalid server response", false],
    ["a failure", async () => ({ responseStatusCode: 500, errors: "full" }), "full", false],
    ["no network", () => Promise.reject(new Error("offline")), "offline", false],
  ])("%s: what is missing comes with the next one", async (_, answer, message, isPulled) => {
    distort = answer;
    const outcome = phone.sync();
    if (message) await expect(outcome).rejects.toThrow(message);
    else await outcome;
    expect(await entries()).toHaveLength(isPulled ? 2 : 1);
    expect(phone.useSyncStore.getState().lastSyncedAt).toBeNull();

    distort = replyWith({});
    await phone.sync();
    expect(await entries()).toEqual([{ id: "elsewhere" }, { id: "here" }]);
    expect([...cloud.tables.entries.keys()]).toEqual(["elsewhere", "here"]);
    expect(phone.useSyncStore.getState().lastSyncedAt).not.toBeNull();
  });

  test("an answer that takes too long is none, even when it comes", async () => {
    jest.useFakeTimers({ now, doNotFake: [...doNotFake] });
    let answerLate = () => {};
    distort = (reply) =>
      new Promise((resolve) => {
        answerLate = () => resolve({ responseBody: JSON.stringify(reply) });
      });
    const outcome = expect(phone.sync()).rejects.toThrow("aborted");
    await jest.advanceTimersByTimeAsync(120_000);
    await outcome;
    answerLate();
    await jest.advanceTimersByTimeAsync(1_000);
    expect(await entries()).toEqual([{ id: "here" }]);
  });
});

test("on a new phone the profile gives way while it says nothing about the user", async () => {
  const cloud = emptyCloud();
  const save = ({ db, upsertProfile }: Phone, changes: object) =>
    upsertProfile(db, { ...defaultProfile, ...changes, updated_at: nowIso() });
  const open = () => openPhone(answerFrom(cloud));

  const first = await open();
  await save(first, { weight_kg: 70, language: "en", gemini_api_key: "secret" });
  await first.sync();
  expect(JSON.stringify([...cloud.tables.profile])).not.toContain("secret");

  const [blank, filled] = [await open(), await open()];
  jest.setSystemTime(Date.now() + MINUTE_MS);
  await save(blank, { language: "pl", gemini_api_key: "own" });
  await save(filled, { weight_kg: 80 });
  await blank.sync();
  await filled.sync();
  expect(await blank.getProfile(blank.db)).toMatchObject({
    weight_kg: 70,
    language: "pl",
    gemini_api_key: "own",
  });
  expect(await filled.getProfile(filled.db)).toMatchObject({ weight_kg: 80 });
});

test("another account on the phone gets all that it has", async () => {
  const clouds = { account: emptyCloud(), other: emptyCloud() };
  const owner = await openPhone(answerFrom(clouds.other));
  await addEntry(owner.db, { id: "old", date: "2026-03-01" });
  await owner.sync();

  const phone: Phone = await openPhone((id, request) =>
    answerFrom(clouds[phone.getAccountId() as keyof typeof clouds])(id, request),
  );
  jest.setSystemTime(Date.now() + MINUTE_MS);
  await phone.sync();
  phone.signIn("other");
  await phone.sync();
  expect(await phone.db.all("SELECT id, user_id FROM entries")).toEqual([
    { id: "old", user_id: "other" },
  ]);
});
