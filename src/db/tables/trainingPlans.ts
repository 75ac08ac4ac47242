import { insertTrainingPlanRow, insertTrainingPlanWeekRow } from "@/db/rows/insertRows";
import { softDelete } from "@/db/rows/softDelete";
import { updateRow } from "@/db/rows/updateRow";
import type { Database, RunResult } from "@/platform/database/database.types";
import type { EventRecord } from "@/records/eventRecord";
import type { TrainingPlanRow, TrainingPlanWeekRow } from "@/records/rows.types";
import { localDateOf, nowIso } from "@/values/dates";
import { listEventsOrTombstones } from "./events";

/** The latest start first. */
export function listPlans(db: Database): Promise<TrainingPlanRow[]> {
  return db.all(
    "SELECT * FROM training_plans WHERE deleted_at IS NULL ORDER BY start_date DESC, rowid DESC",
  );
}

/** Two devices may each have started a plan: the one with the latest start counts. */
export function getActivePlan(db: Database): Promise<TrainingPlanRow | null> {
  return db.first(
    `SELECT * FROM training_plans WHERE status = 'active' AND deleted_at IS NULL
     ORDER BY start_date DESC, rowid DESC`,
  );
}

export function getPlan(db: Database, planId: string): Promise<TrainingPlanRow | null> {
  return db.first("SELECT * FROM training_plans WHERE id = ? AND deleted_at IS NULL", [planId]);
}

type PlanTarget = Pick<TrainingPlanRow, "target_event_id">;

/**
 * The event that a plan leads up to. A race of the training platform is deleted here once its day is
 * over; the plan goes on knowing it.
 */
export async function getPlanEvent(db: Database, plan: PlanTarget): Promise<EventRecord | null> {
  const [event = null] = await listPlanEvents(db, [plan]);
  return event;
}

/** Those of several plans, in any order. */
export async function listPlanEvents(
  db: Database,
  plans: readonly PlanTarget[],
): Promise<EventRecord[]> {
  const ids = plans.flatMap(({ target_event_id }) => target_event_id ?? []);
  const events = await listEventsOrTombstones(db, ids);
  return events.filter(({ deleted_at, source, date }) => {
    const deletedOn = localDateOf(deleted_at) ?? "";
    return !deleted_at || (source === "intervals" && date < deletedOn);
  });
}

export function getDeletedTrainingPlans(db: Database): Promise<TrainingPlanRow[]> {
  return db.all("SELECT * FROM training_plans WHERE deleted_at IS NOT NULL");
}

export function getDeletedTrainingPlanWeeks(db: Database): Promise<TrainingPlanWeekRow[]> {
  return db.all("SELECT * FROM training_plan_weeks WHERE deleted_at IS NOT NULL");
}

type GivenPlanColumn = "id" | "target_kind" | "level" | "hours_per_week" | "start_date";

export type NewTrainingPlan = Pick<TrainingPlanRow, GivenPlanColumn> &
  Partial<
    Omit<TrainingPlanRow, GivenPlanColumn | "status" | "ended_at" | "updated_at" | "deleted_at">
  >;

/** Fails while another plan is active. */
export function createPlan(db: Database, plan: NewTrainingPlan): Promise<void> {
  return db.transaction(async (tx) => {
    if (await getActivePlan(tx)) throw new Error("A training plan is already active");
    await insertTrainingPlanRow(tx, { ...plan, status: "active" });
  });
}

const IS_LIVE = "deleted_at IS NULL";

export function endPlan(db: Database, planId: string): Promise<RunResult> {
  const now = nowIso();
  const changes = { status: "ended", ended_at: now, updated_at: now } as const;
  return updateRow(db, "training_plans", planId, changes, `status = 'active' AND ${IS_LIVE}`);
}

export function setPlanCurrentWeek(
  db: Database,
  planId: string,
  weekIndex: number,
): Promise<RunResult> {
  return updateRow(db, "training_plans", planId, { current_week: weekIndex }, IS_LIVE);
}

export function setPlanEventDate(
  db: Database,
  planId: string,
  eventDate: string,
  totalWeeks: number | null,
): Promise<RunResult> {
  const changes = { event_date: eventDate, total_weeks: totalWeeks };
  return updateRow(db, "training_plans", planId, changes, IS_LIVE);
}

export function setPlanReminderId(
  db: Database,
  planId: string,
  reminderId: string | null,
): Promise<RunResult> {
  return updateRow(db, "training_plans", planId, { reminder_id: reminderId }, IS_LIVE);
}

/** With all its weeks. */
export function softDeletePlan(db: Database, planId: string): Promise<RunResult> {
  return db.transaction(async (tx) => {
    const now = nowIso();
    await softDelete(
      tx,
      "training_plan_weeks",
      "plan_id = ? AND deleted_at IS NULL",
      [planId],
      now,
    );
    return softDelete(tx, "training_plans", "id = ? AND deleted_at IS NULL", [planId], now);
  });
}

export function listWeeks(db: Database, planId: string): Promise<TrainingPlanWeekRow[]> {
  return db.all(
    `SELECT * FROM training_plan_weeks WHERE plan_id = ? AND deleted_at IS NULL
     ORDER BY week_index`,
    [planId],
  );
}

/** Those of all plans, in any order. */
export function listAllWeeks(db: Database): Promise<TrainingPlanWeekRow[]> {
  return db.all("SELECT * FROM training_plan_weeks WHERE deleted_at IS NULL");
}

type GivenWeekColumn = "plan_id" | "week_index" | "phase" | "week_start";

/**
 * What is left out keeps what is stored; null clears it. The id and the owner are for a week that is
 * not stored yet.
 */
export type WeekToSave = Pick<TrainingPlanWeekRow, GivenWeekColumn> &
  Partial<
    Omit<TrainingPlanWeekRow, GivenWeekColumn | "block_index" | "updated_at" | "deleted_at">
  > & {
    block_index?: number | null;
  };

export function upsertWeek(db: Database, week: WeekToSave): Promise<void> {
  return upsertWeeks(db, [week]);
}

/** Writes all of the weeks or none. Each is found by its plan and index. */
export function upsertWeeks(db: Database, weeks: readonly WeekToSave[]): Promise<void> {
  return db.transaction(async (tx) => {
    for (const week of weeks) await writeWeek(tx, week);
  });
}

async function writeWeek(tx: Database, week: WeekToSave): Promise<void> {
  const stored = await tx.first<{ id: string }>(
    `SELECT id FROM training_plan_weeks
     WHERE plan_id = ? AND week_index = ? AND deleted_at IS NULL`,
    [week.plan_id, week.week_index],
  );
  if (stored) {
    await updateRow(tx, "training_plan_weeks", stored.id, {
      block_index: week.block_index ?? undefined,
      phase: week.phase,
      week_start: week.week_start,
      summary_json: week.summary_json,
      note: week.note,
      sessions_json: week.sessions_json,
      generated_at: week.generated_at,
    });
    return;
  }
  const { id } = week;
  if (!id) throw new Error("upsertWeek: id is required when inserting a new week");
  await insertTrainingPlanWeekRow(tx, { ...week, id, updated_at: nowIso() });
}

export interface PlanWeekRef {
  planId: string;
  weekId: string;
}

/** The latest week of any plan that holds the session; it may be one of an ended plan. */
export function findPlanWeekForSession(db: Database, eventId: string): Promise<PlanWeekRef | null> {
  return db.first(
    `SELECT plan_id AS planId, week.id AS weekId
     FROM training_plan_weeks AS week JOIN training_plans AS plan ON plan.id = plan_id
     WHERE week.deleted_at IS NULL AND plan.deleted_at IS NULL AND instr(sessions_json, ?)
     ORDER BY week_index DESC`,
    [jsonMember("eventId", eventId)],
  );
}

/** The week of the planned session that the activity fulfilled. */
export async function findPlanWeekForActivity(
  db: Database,
  activityId: string,
): Promise<PlanWeekRef | null> {
  const session = await db.first<{ eventId: string }>(
    `SELECT intervals_id AS eventId FROM events
     WHERE kind = 'session' AND intervals_id IS NOT NULL AND deleted_at IS NULL
       AND instr(event_json, ?)`,
    [jsonMember("pairedActivityId", activityId)],
  );
  return session && findPlanWeekForSession(db, session.eventId);
}

/** As it stands in JSON text without white space, which is how both columns are written. */
function jsonMember(name: string, value: string): string {
  return `"${name}":${JSON.stringify(value)}`;
}
