import { insertEventRow, insertTrainingPlanRow } from "@/db/rows/insertRows";
import { addEvent } from "@/db/testing/addEvent";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import type { Database } from "@/platform/database/database.types";
import {
  createPlan,
  endPlan,
  findPlanWeekForActivity,
  findPlanWeekForSession,
  getActivePlan,
  getDeletedTrainingPlans,
  getDeletedTrainingPlanWeeks,
  getPlan,
  getPlanEvent,
  listPlans,
  listWeeks,
  type NewTrainingPlan,
  setPlanCurrentWeek,
  setPlanReminderId,
  softDeletePlan,
  upsertWeek,
  upsertWeeks,
  type WeekToSave,
} from "./trainingPlans";

let db: Database;
beforeEach(async () => {
  db = await openAppDatabase();
});

const plan = (id: string, start_date = "2026-03-02"): NewTrainingPlan => ({
  id,
  target_kind: "text",
  target_text: "Run 10 km",
  level: "beginner",
  hours_per_week: null,
  start_date,
});
const week = (plan_id: string, week_index: number, other: Partial<WeekToSave> = {}) => ({
  id: `${plan_id} ${week_index}`,
  plan_id,
  week_index,
  phase: "build" as const,
  week_start: "2026-03-02",
  ...other,
});
const sessions = (...eventIds: string[]) =>
  JSON.stringify({ sessions: eventIds.map((eventId) => ({ eventId, title: "Run" })) });

describe("plans", () => {
  test("only one can be active", async () => {
    const attempts = await Promise.allSettled([
      createPlan(db, plan("first")),
      createPlan(db, plan("second")),
    ]);
    expect(attempts).toMatchObject([
      { status: "fulfilled" },
      { reason: new Error("A training plan is already active") },
    ]);
    expect(await listPlans(db)).toMatchObject([
      {
        id: "first",
        status: "active",
        current_week: 0,
        sports_json: '["run","bike","swim","weights"]',
      },
    ]);

    await endPlan(db, "first");
    await createPlan(db, plan("second"));
    await softDeletePlan(db, "second");
    await createPlan(db, plan("third"));
    expect((await getActivePlan(db))?.id).toBe("third");
    expect((await listPlans(db)).map(({ id }) => id)).toEqual(["third", "first"]);
  });

  test("the latest start comes first, then the later one", async () => {
    for (const [id, start] of [
      ["a", "01"],
      ["b", "03"],
      ["c", "03"],
      ["d", "02"],
    ] as const) {
      await insertTrainingPlanRow(db, plan(id, `2026-03-${start}`));
    }
    expect((await listPlans(db)).map(({ id }) => id)).toEqual(["c", "b", "d", "a"]);
    await endPlan(db, "c");
    expect((await getActivePlan(db))?.id).toBe("b");
  });

  test("changes reach live plans only, and a plan ends once", async () => {
    await createPlan(db, plan("plan"));
    await setPlanCurrentWeek(db, "plan", 3);
    await setPlanReminderId(db, "plan", "reminder");
    await endPlan(db, "plan");
    const ended = await getPlan(db, "plan");
    expect(ended).toMatchObject({ current_week: 3, reminder_id: "reminder", status: "ended" });
    expect(ended?.ended_at).toBe(ended?.updated_at);
    expect((await endPlan(db, "plan")).changes).toBe(0);

    await setPlanReminderId(db, "plan", null);
    await softDeletePlan(db, "plan");
    expect((await setPlanCurrentWeek(db, "plan", 4)).changes).toBe(0);
    expect(await getPlan(db, "plan")).toBeNull();
    expect(await getDeletedTrainingPlans(db)).toMatchObject([
      { current_week: 3, reminder_id: null, ended_at: ended?.ended_at },
    ]);
  });
});

describe("weeks", () => {
  test("a stored week keeps what is left out and loses what is null", async () => {
    const full = { summary_json: "{}", note: "Rest", generated_at: "then", block_index: 2 };
    await upsertWeek(db, week("plan", 1, { ...full, user_id: "owner" }));
    await upsertWeek(db, {
      ...week("plan", 1, { id: "other id", user_id: "other", phase: "easy", block_index: null }),
      sessions_json: "[]",
    });
    const stored = { id: "plan 1", user_id: "owner", phase: "easy", ...full, sessions_json: "[]" };
    expect(await listWeeks(db, "plan")).toMatchObject([stored]);

    const { id: _, ...withoutId } = week("plan", 1, { note: null });
    await upsertWeek(db, withoutId);
    expect(await listWeeks(db, "plan")).toMatchObject([{ ...stored, phase: "build", note: null }]);
  });

  test("several are written together or not at all", async () => {
    const { id: _, ...withoutId } = week("plan", 3);
    await expect(upsertWeeks(db, [week("plan", 2), withoutId])).rejects.toThrow(
      "upsertWeek: id is required when inserting a new week",
    );
    expect(await listWeeks(db, "plan")).toEqual([]);
    await upsertWeeks(db, [week("plan", 2), week("plan", 1), week("other plan", 0)]);
    expect((await listWeeks(db, "plan")).map(({ week_index }) => week_index)).toEqual([1, 2]);
  });

  test("sessions and activities lead to the latest week that holds them", async () => {
    await createPlan(db, plan("old"));
    await upsertWeek(db, week("old", 0, { sessions_json: sessions("12") }));
    await upsertWeek(db, week("old", 5, { sessions_json: sessions("12") }));
    await endPlan(db, "old");
    await createPlan(db, plan("new"));
    await upsertWeeks(db, [
      week("new", 1, { sessions_json: sessions("12") }),
      week("new", 2, { sessions_json: sessions("123") }),
    ]);
    await insertEventRow(db, {
      id: "intervals:123",
      intervals_id: "123",
      kind: "session",
      name: "Run",
      date: "2026-03-10",
      event_json: '{"pairedActivityId":"i7"}',
    });
    const found = async (id: string) => (await findPlanWeekForSession(db, id))?.weekId;

    expect(await findPlanWeekForSession(db, "12")).toEqual({ planId: "old", weekId: "old 5" });
    expect([await found("123"), await found("1"), await found("1_")]).toEqual([
      "new 2",
      undefined,
      undefined,
    ]);
    expect(await findPlanWeekForActivity(db, "i7")).toEqual({ planId: "new", weekId: "new 2" });
    expect(await findPlanWeekForActivity(db, "i")).toBeNull();

    await softDeletePlan(db, "old");
    expect(await found("12")).toBe("new 1");
    expect([await listWeeks(db, "old"), (await getDeletedTrainingPlanWeeks(db)).length]).toEqual([
      [],
      2,
    ]);
  });
});

test.each([
  ["a race to come", "intervals", null, true],
  ["a race that left the platform after its day", "intervals", "2026-03-29T22:30:00.000Z", true],
  ["a race that was called off", "intervals", "2026-03-29T12:00:00.000Z", false],
  ["an event that the user deleted", "manual", "2026-04-05T12:00:00.000Z", false],
] as const)("a plan knows %s: %s, %s", async (_, source, deleted_at, isKnown) => {
  // Half past midnight in Warsaw counts as the next day.
  await addEvent(db, { id: "race", date: "2026-03-29", source, deleted_at });
  expect((await getPlanEvent(db, { target_event_id: "race" }))?.id).toBe(
    isKnown ? "race" : undefined,
  );
});
