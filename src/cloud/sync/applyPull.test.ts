import { insertDeficitPhaseRow } from "@/db/rows/insertRows";
import { getPhases } from "@/db/tables/deficitPhases";
import { deleteDish, updateDish } from "@/db/tables/dishes";
import { ensureInternalReminders } from "@/db/tables/reminders";
import { listWeeks } from "@/db/tables/trainingPlans";
import { addEntry } from "@/db/testing/addEntry";
import { addSession } from "@/db/testing/addEvent";
import { fillTables } from "@/db/testing/fillTables";
import { migrateDbIfNeeded } from "@/db/upgrade/migrateDbIfNeeded";
import { useSimulationBasketStore } from "@/diet/basket/useSimulationBasketStore";
import type { Database } from "@/platform/database/database.types";
import { openTestDatabase } from "@/platform/database/openTestDatabase";
import { notifications } from "@/platform/notifications/notifications";
import { nowIso, shiftDay, todayISO } from "@/values/dates";
import { applyPull } from "./applyPull";
import { EMPTY_PUSH } from "./buildPushPayload";
import type { PushKey } from "./syncProtocol.types";

let db: Database;
beforeEach(async () => {
  db = openTestDatabase();
  await migrateDbIfNeeded(db);
});

const LATER = "2030-01-01T00:00:00.000Z";
const EARLIER = "2020-01-01T00:00:00.000Z";

/** Rows as another phone has sent them; changed later than all that is here, unless they say so. */
function pull(rows: { [Key in PushKey]?: Record<string, unknown>[] }, clockOffsetMs = 0) {
  const envelopes = Object.entries(rows).map(([key, some]) => [
    key,
    some.map(({ updated_at = LATER, deleted_at = null, ...row }) => ({
      local_id: row.id,
      payload: JSON.stringify(row),
      updated_at,
      deleted_at,
    })),
  ]);
  const options = { accountId: "account", clockOffsetMs, isNew: false };
  return applyPull(db, { ...EMPTY_PUSH, ...Object.fromEntries(envelopes) }, options);
}

const column = async (sql: string) =>
  (await db.all<object>(sql)).map((row) => Object.values(row)[0]);

test("each phone decides which reminders ring", async () => {
  await fillTables(db);
  await ensureInternalReminders(db);
  await db.exec("UPDATE reminders SET enabled = 1");
  const reminder = { label: "Drink", hour: 9, minute: 30, enabled: 0 };
  await pull({
    reminders: [
      { ...reminder, id: "reminder" },
      { ...reminder, id: "new", enabled: 1 },
      { id: "internal-cut-nudge", deleted_at: LATER },
    ],
  });
  expect(
    await db.all("SELECT id, hour, enabled FROM reminders WHERE deleted_at IS NULL ORDER BY id"),
  ).toEqual([
    { id: "internal-cut-nudge", hour: 9, enabled: 1 },
    { id: "new", hour: 9, enabled: 0 },
    { id: "reminder", hour: 9, enabled: 1 },
  ]);
  await new Promise(setImmediate);
  const scheduled = async () => (await notifications.scheduled()).map(({ trigger }) => trigger);
  expect(await scheduled()).toEqual([{ type: "daily", hour: 9, minute: 30 }]);

  await pull({ reminders: [{ id: "reminder", deleted_at: LATER }] });
  expect(await scheduled()).toEqual([]);
});

test("what comes from other phones is dated by this phone's clock", async () => {
  const [here, onServer] = ["2026-03-05T10:00:00.000Z", "2026-03-05T10:10:00.000Z"];
  const tag = { id: "snack", name: "Snack", color: "blue", sort_order: 1 };
  await pull({ meal_tags: [{ ...tag, updated_at: onServer }] }, 10 * 60_000);
  expect(await column("SELECT updated_at FROM meal_tags WHERE id = 'snack'")).toEqual([here]);
});

test("what was deleted elsewhere goes, but for a draft that was typed in since", async () => {
  await fillTables(db);
  const gone = (time: string) => ({ updated_at: time, deleted_at: time });
  await pull({
    entries: [{ id: "entry", ...gone(EARLIER) }],
    drafts: [
      { id: "new dish", kind: "dish", ...gone(EARLIER) },
      { id: "new entry", kind: "entry", ...gone(LATER) },
    ],
  });
  const sql = (table: string) => `SELECT id FROM ${table} WHERE deleted_at IS NOT NULL`;
  expect(await column(`${sql("entries")} UNION ${sql("drafts")}`)).toEqual(["entry", "new entry"]);
});

test("food of a day that is kept as its sum does not count twice", async () => {
  const [old, recent] = [shiftDay(todayISO(), -15), shiftDay(todayISO(), -14)];
  const entry = { food_name: "Rice", quantity: 1, kcal: 1, source: "manual", entry_type: "food" };
  const day = { kcal: 1, fat: 1, carbs: 1, protein: 1, fiber: 1, entry_count: 1 };
  const draft = { kind: "entry", payload: "{}", created_at: LATER };
  await pull({
    entries_archive: [old, recent].map((date) => ({ ...day, date })),
    entries: [
      { ...entry, id: "folded", date: old },
      { ...entry, id: "run", date: old, entry_type: "activity" },
      { ...entry, id: "recent", date: recent },
    ],
    drafts: [
      { ...draft, id: "of folded", target_id: "folded" },
      { ...draft, id: "of recent", target_id: "recent" },
    ],
  });
  expect(await column("SELECT date FROM entries_archive")).toEqual([old]);
  expect(await column("SELECT id FROM entries ORDER BY id")).toEqual(["recent", "run"]);
  expect(await column("SELECT id FROM drafts")).toEqual(["of recent"]);
});

test("a day's food is summed up where it is known best", async () => {
  const date = (daysAgo: number) => shiftDay(todayISO(), -daysAgo);
  const day = { kcal: 1, fat: 1, carbs: 1, protein: 1, fiber: 1 };
  await addEntry(db, { date: date(20) });
  await pull({
    entries_archive: [20, 21, 22, 23].map((daysAgo) => ({
      ...day,
      date: date(daysAgo),
      entry_count: 3,
      updated_at: EARLIER,
    })),
  });
  await pull({
    entries_archive: [
      { ...day, date: date(21), entry_count: 4 },
      { ...day, date: date(22), entry_count: 2 },
      { ...day, date: date(23), entry_count: 4, updated_at: "2019-01-01T00:00:00.000Z" },
    ],
  });
  expect(await db.all("SELECT date, entry_count FROM entries_archive ORDER BY date DESC")).toEqual([
    { date: date(21), entry_count: 4 },
    { date: date(22), entry_count: 3 },
    { date: date(23), entry_count: 3 },
  ]);
});

test("a cut that began by itself beside another one ends with that one", async () => {
  const cut = { kind: "deficit", kcal: 300 } as const;
  await insertDeficitPhaseRow(db, {
    ...cut,
    id: "seeded-1",
    cut_id: "own",
    start_date: "2026-02-01",
  });
  const other = { ...cut, cut_id: "other" };
  await pull({
    deficit_phases: [
      { ...other, id: "first", start_date: "2026-01-01", end_date: "2026-02-15" },
      { ...other, id: "last", start_date: "2026-02-15", end_date: "2026-03-01" },
    ],
  });
  expect(await column("SELECT end_date FROM deficit_phases WHERE cut_id = 'own'")).toEqual([
    "2026-03-01",
  ]);
});

test.each([
  ["stays stopped", "2026-03-20"],
  ["goes on", null],
])("a cut %s when a phone that was away has gone on with it", async (_, end_date) => {
  const deficit = { cut_id: "cut", kind: "deficit", kcal: 300 } as const;
  const pause = { cut_id: "cut", kind: "maintenance", reason: "illness" } as const;
  const phases = [
    { ...pause, id: "pause", start_date: "2026-03-13", end_date: "2026-03-15" },
    { ...deficit, id: "resumed", start_date: "2026-03-15", end_date },
  ];
  const late = { ...deficit, id: "late", start_date: "2026-03-18", end_date: "2026-04-06" };
  const next = { ...pause, id: "next", start_date: "2026-04-06", end_date: null };
  for (const phase of phases) await insertDeficitPhaseRow(db, phase);
  await pull({ deficit_phases: [{ ...phases[0], end_date: "2026-03-18" }, late, next] });
  expect(await getPhases(db)).toMatchObject([
    ...phases,
    ...(end_date ? [{ ...late, end_date }] : [late, next]),
  ]);
});

test("a cut that was started again runs on beside days of the stopped one", async () => {
  const deficit = { kind: "deficit", kcal: 300 } as const;
  const stopped = { ...deficit, id: "1", cut_id: "stopped", start_date: "2026-03-01" };
  await insertDeficitPhaseRow(db, { ...stopped, end_date: "2026-03-05" });
  // A third phone has ended the new cut for what it still knew of the old one.
  const again = { ...deficit, id: "2", cut_id: "again", start_date: "2026-03-08" };
  const late = { ...deficit, id: "3", cut_id: "stopped", start_date: "2026-03-10" };
  await pull({ deficit_phases: [{ ...again, end_date: "2026-03-10" }, late] });
  expect(await getPhases(db)).toContainEqual(expect.objectContaining({ id: "3", end_date: null }));
});

test("the newer basket stays, and a damaged one holds no sync up", async () => {
  jest.spyOn(console, "warn").mockImplementation();
  await fillTables(db);
  const basket = useSimulationBasketStore;
  await basket.restored;
  basket.getState().setLastModifiedAt(nowIso());
  const item = { id: "item", basket_type: "simulation", food_name: "Fig", quantity: 1, kcal: 74 };
  const receive = (updated_at: string, items = [item], others = {}) =>
    applyPull(
      db,
      {
        ...EMPTY_PUSH,
        ...others,
        basket_items: [
          { local_id: "basket_simulation", payload: JSON.stringify(items), updated_at },
        ],
      },
      { accountId: "account", clockOffsetMs: 0, isNew: false },
    );
  await receive(EARLIER);
  expect(basket.getState().items).toEqual([]);
  await receive(LATER);
  await receive("2031-01-01T00:00:00.000Z", [item, item]);
  expect(basket.getState()).toMatchObject({ items: [{ id: "item" }], lastModifiedAt: LATER });

  const soup = { food_name: "Soup", quantity: 150, ...NOTHING, dish_id: "dish", tag_id: null };
  await basket.getState().add(db, soup);
  const payload = JSON.stringify({ id: "dish", name: "Broth", created_at: EARLIER });
  await receive(EARLIER, [item], { dishes: [{ local_id: "dish", payload, updated_at: LATER }] });
  expect(basket.getState().items).toMatchObject([{ food_name: "Fig" }, { food_name: "Broth" }]);
});

const NOTHING = { kcal: 0, protein_g: 0, fat_g: 0, carbs_g: 0, fiber_g: 0 };

test("of two plans and two versions of a week the newer one stays", async () => {
  await fillTables(db);
  await pull({
    training_plans: [
      { id: "newer", target_kind: "text", level: "beginner", start_date: "2025-03-03" },
    ],
    training_plan_weeks: [
      { id: "older week", plan_id: "plan", updated_at: EARLIER },
      { id: "next week", plan_id: "plan", week_index: 1 },
      { id: "newer week", plan_id: "newer" },
    ].map((week) => ({ week_index: 0, phase: "build", week_start: "2025-03-03", ...week })),
  });
  expect(await column("SELECT id FROM training_plans WHERE status = 'active'")).toEqual(["newer"]);
  expect(
    await column("SELECT id FROM training_plan_weeks WHERE deleted_at IS NULL ORDER BY id"),
  ).toEqual(["newer week", "next week", "week"]);
});

test("a plan or dish that is live again has its parts, and a deleted one has none", async () => {
  await fillTables(db);
  const dish = { name: "Soup", created_at: LATER };
  const leek = { food_name: "Leek", weight: 1, kcal_per_100: 61, sort_order: 1 };
  const parts = () =>
    column("SELECT id FROM dish_ingredients WHERE deleted_at IS NULL ORDER BY id");
  await db.exec(
    `UPDATE dishes SET deleted_at = 'then'; UPDATE dish_ingredients SET deleted_at = 'then'`,
  );
  await pull({
    dishes: [{ ...dish, id: "dish" }],
    dish_ingredients: [
      { ...leek, id: "dish-ing-1", dish_id: "dish" },
      { ...leek, id: "lost", dish_id: "unknown" },
    ],
  });
  expect(await parts()).toEqual(["dish-ing-0", "dish-ing-1"]);
  await pull({ dishes: [{ id: "dish", deleted_at: LATER }] });
  expect(await parts()).toEqual([]);
});

test("what was taken out of a dish stays out when another phone brings the dish back", async () => {
  await fillTables(db);
  await updateDish(db, "dish", "Soup", []);
  jest.advanceTimersByTime(1000);
  await deleteDish(db, "dish");
  await pull({ dishes: [{ id: "dish", name: "Soup", created_at: LATER }] });
  expect(await column("SELECT id FROM dishes WHERE deleted_at IS NULL")).toContain("dish");
  expect(await column("SELECT id FROM dish_ingredients WHERE deleted_at IS NULL")).toEqual([]);
});

test("weights that were typed for a dish go with its old ingredients", async () => {
  await fillTables(db);
  const leek = { id: "dish-ing-0", dish_id: "dish", weight: 150, kcal_per_100: 61, sort_order: 0 };
  const drafts = () =>
    column("SELECT id FROM drafts WHERE kind = 'log-dish' AND deleted_at IS NULL");
  await pull({ dish_ingredients: [{ ...leek, food_name: "Leek", weight: 90 }] });
  expect(await drafts()).toEqual(["logged dish"]);
  const time = "2031-01-01T00:00:00.000Z";
  await pull({ dish_ingredients: [{ ...leek, food_name: "Rice", updated_at: time }] });
  expect(await drafts()).toEqual([]);
});

test("a plan that another phone brings back has the weeks that came before it", async () => {
  const plan = { id: "plan", target_kind: "text", level: "beginner", start_date: "2025-03-03" };
  const week = { id: "week", plan_id: "plan", week_index: 0, phase: "build" };
  await pull({
    training_plans: [{ ...plan, deleted_at: EARLIER }],
    training_plan_weeks: [{ ...week, week_start: "2025-03-03" }],
  });
  await pull({ training_plans: [plan] });
  expect(await listWeeks(db, "plan")).toHaveLength(1);
});

test("a deleted plan stays so although another phone has ended it since, which is told", async () => {
  await fillTables(db);
  await db.exec("UPDATE training_plans SET deleted_at = '2019', updated_at = '2019'");
  const plan = { id: "plan", target_kind: "text", level: "beginner", start_date: "2025-03-03" };
  const ended = { ...plan, status: "ended", ended_at: EARLIER, updated_at: EARLIER };
  await pull({ training_plans: [ended] });
  const toSend = `deleted_at IS NOT NULL AND updated_at > '${EARLIER}'`;
  expect(await column(`SELECT id FROM training_plans WHERE ${toSend}`)).toEqual(["plan"]);

  // Then it was restored from a backup there.
  await new Promise((resolve) => setTimeout(resolve, 5));
  await pull({ training_plans: [{ ...ended, updated_at: nowIso() }] });
  expect(await column("SELECT id FROM training_plans WHERE deleted_at IS NULL")).toEqual(["plan"]);
});

test("a session brings its activity, unless the log was cleared here", async () => {
  const session = { name: "Run", date: "2026-03-05", kind: "session", source: "manual" };
  const done = { ...session, id: "run", event_json: '{"manualDone":true}' };
  await pull({ events: [done] });
  expect(await column("SELECT id FROM entries")).toEqual(["session-done:run"]);
  await db.exec("DELETE FROM entries");
  await pull({ events: [done] });
  expect(await column("SELECT id FROM entries")).toEqual([]);
});

test.each([
  ["after its activity came in", {}, ["intervals-a"]],
  ["before its activity came in", { updated_at: EARLIER }, ["intervals-a"]],
  ["and its activity deleted", { deleted_at: LATER }, ["session-done:run"]],
  [
    "before its activity was deleted",
    { updated_at: EARLIER, deleted_at: LATER },
    ["session-done:run"],
  ],
  ["as well as here, and unpaired", { manualDone: true }, ["intervals-a", "session-done:run"]],
] as const)("what counts of a session marked done elsewhere %s", async (_, given, counted) => {
  const { updated_at, deleted_at, ...metrics } = { updated_at: LATER, deleted_at: null, ...given };
  const day = { date: "2026-03-05", kcal: 400, quantity: 1, entry_type: "activity" } as const;
  await addEntry(db, { ...day, id: "intervals-a", source: "intervals_icu" });
  const session = { name: "Run", date: day.date, kind: "session", intervals_id: "7" } as const;
  await addSession(db, "run", { pairedActivityId: "a", ...metrics }, session);
  await pull({
    events: [{ ...session, id: "run", event_json: '{"manualDone":true}', updated_at }],
    entries: [
      { ...day, id: "session-done:run", food_name: "Run", source: "manual" },
      ...(deleted_at ? [{ id: "intervals-a", deleted_at }] : []),
    ],
  });
  expect(await column("SELECT id FROM entries WHERE deleted_at IS NULL ORDER BY id")).toEqual(
    counted,
  );
});

test("a food keeps the barcode that a phone with an earlier version doesn't know of", async () => {
  await fillTables(db);
  const food = { name: "Wild rice", kcal_per_100: 101, source: "user", created_at: EARLIER };
  await pull({ food_library: [{ ...food, id: "seed:rice" }] });
  expect(await db.all("SELECT name, barcode FROM food_library")).toEqual([
    { name: "Wild rice", barcode: "5901234123457" },
  ]);
});

test("a damaged row keeps none of the others away", async () => {
  jest.spyOn(console, "warn").mockImplementation();
  await addEntry(db, { id: "stored", updated_at: EARLIER });
  const entry = { food_name: "Rice", date: "2026-03-05", quantity: 1, kcal: 1 };
  await pull({
    entries: [
      { ...entry, id: "stored", date: "yesterday" },
      { ...entry, id: "nameless", food_name: null },
      { ...entry, id: "sound" },
    ],
  });
  expect(await column("SELECT date FROM entries ORDER BY id DESC")).toEqual([
    "2024-03-05",
    "2026-03-05",
  ]);
});
