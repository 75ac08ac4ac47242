import { softDelete } from "@/db/rows/softDelete";
import { updateRow } from "@/db/rows/updateRow";
import type { Database } from "@/platform/database/database.types";
import type { TableRows } from "@/records/rows.types";
import { nowIso } from "@/values/dates";
import { softDeleteTrainingPlanReminder, trainingPlanReminderId } from "../tables/reminders";
import { isLive, type ListTable, listIds, listNewer, writeRows } from "./writeRows";

/** Takes over dishes with their ingredients. */
export function receiveDishes(
  tx: Database,
  dishes: readonly TableRows["dishes"][],
  ingredients: readonly TableRows["dish_ingredients"][],
): Promise<void> {
  return receiveWholes(tx, DISHES, dishes, async () => {
    const stored = await tx.all<{ id: string }>("SELECT id FROM dishes");
    const ids = new Set(stored.map(({ id }) => id));
    // The database refuses the ingredients of a dish that it doesn't have.
    const known = ingredients.filter(({ dish_id }) => ids.has(dish_id));
    await discardOutdatedLogging(tx, await listNewer(tx, "dish_ingredients", known));
    await writeRows(tx, "dish_ingredients", known);
  });
}

/** Weights that were typed for the old ingredients would land on others, which take the old ids. */
async function discardOutdatedLogging(
  tx: Database,
  ingredients: readonly TableRows["dish_ingredients"][],
): Promise<void> {
  await softDelete(
    tx,
    "drafts",
    `kind = 'log-dish' AND deleted_at IS NULL AND target_id IN
       (SELECT old.dish_id FROM dish_ingredients AS old
         JOIN json_each(?) AS new ON old.id = new.value ->> 'id'
         WHERE drafts.updated_at < new.value ->> 'updated_at'
           AND old.food_name <> new.value ->> 'food_name')`,
    [JSON.stringify(ingredients)],
  );
}

/**
 * Takes over training plans with their weeks. Two phones may each have started a plan, or made the same
 * week of one: the newer one stays. Gives the reminders of the plans that ended through this.
 */
export async function receivePlans(
  tx: Database,
  plans: readonly TableRows["training_plans"][],
  weeks: readonly TableRows["training_plan_weeks"][],
): Promise<string[]> {
  if (plans.length > 0) await keepDeletedPlans(tx, plans);
  // Also without their plan: another phone may still bring that one back.
  await receiveWholes(tx, PLANS, plans, () => writeRows(tx, "training_plan_weeks", weeks));
  if (weeks.length > 0) await keepOneOfEachWeek(tx);
  return plans.length > 0 ? keepOneActivePlan(tx) : [];
}

/**
 * A deleted plan does not come back because another phone has ended it meanwhile, perhaps by itself: it
 * counts as deleted anew, so that it goes there as well. If it comes with this end again, it was restored.
 */
async function keepDeletedPlans(
  tx: Database,
  plans: readonly TableRows["training_plans"][],
): Promise<void> {
  await tx.run(
    `UPDATE training_plans SET updated_at = ?, ended_at = other.value ->> 'ended_at'
     FROM json_each(?) AS other
     WHERE training_plans.id = other.value ->> 'id' AND deleted_at IS NOT NULL
       AND coalesce(ended_at, '') <> other.value ->> 'ended_at'`,
    [nowIso(), JSON.stringify(plans.filter(isLive))],
  );
}

/** Records that are made of others, which are deleted together with them. */
interface Wholes<Table extends ListTable> {
  table: Table;
  parts: ListTable;
  /** The column of a part that names what it belongs to. */
  link: string;
}

const DISHES: Wholes<"dishes"> = { table: "dishes", parts: "dish_ingredients", link: "dish_id" };
const PLANS: Wholes<"training_plans"> = {
  table: "training_plans",
  parts: "training_plan_weeks",
  link: "plan_id",
};

/**
 * One phone may change a record, another one a part of it, and a third delete all of it. Whatever
 * wins, no part is left without its record, and none is missing from one that is live again.
 */
async function receiveWholes<Table extends ListTable>(
  tx: Database,
  { table, parts, link }: Wholes<Table>,
  rows: readonly TableRows[Table][],
  writeParts: () => Promise<void>,
): Promise<void> {
  const deletedBefore = await tx.all(
    `SELECT id, deleted_at FROM ${table}
     WHERE deleted_at IS NOT NULL AND id IN (SELECT value FROM json_each(?))`,
    [listIds(rows.filter(isLive))],
  );
  await writeRows(tx, table, rows);
  await writeParts();
  const now = nowIso();
  // Only the parts that were deleted with their record: they have its `deleted_at`. Others had been taken out
  // of it before.
  await tx.run(
    `UPDATE ${parts} SET deleted_at = NULL, updated_at = ?
     WHERE ${link} IN (SELECT id FROM ${table} WHERE deleted_at IS NULL)
       AND (${link}, deleted_at) IN
         (SELECT value ->> 'id', value ->> 'deleted_at' FROM json_each(?))`,
    [now, JSON.stringify(deletedBefore)],
  );
  await tx.run(
    `UPDATE ${parts} SET deleted_at = whole.deleted_at, updated_at = ? FROM ${table} AS whole
     WHERE whole.id = ${link} AND whole.deleted_at IS NOT NULL AND ${parts}.deleted_at IS NULL`,
    [now],
  );
}

/**
 * The others keep their time, so that no phone hears of their end: each finds the same by itself, and one
 * that knows of later changes finds another. Told of both ends, all would be left without the week.
 */
async function keepOneOfEachWeek(tx: Database): Promise<void> {
  await tx.run(
    `UPDATE training_plan_weeks SET deleted_at = ?
     WHERE deleted_at IS NULL AND EXISTS (
       SELECT 1 FROM training_plan_weeks AS twin
       WHERE twin.plan_id = training_plan_weeks.plan_id
         AND twin.week_index = training_plan_weeks.week_index AND twin.deleted_at IS NULL
         AND (coalesce(twin.updated_at, ''), twin.id) >
           (coalesce(training_plan_weeks.updated_at, ''), training_plan_weeks.id))`,
    [nowIso()],
  );
}

async function keepOneActivePlan(tx: Database): Promise<string[]> {
  const [, ...others] = await tx.all<{ id: string; reminder_id: string | null }>(
    `SELECT id, reminder_id FROM training_plans WHERE status = 'active' AND deleted_at IS NULL
     ORDER BY coalesce(updated_at, '') DESC, id DESC`,
  );
  for (const { id, reminder_id } of others) {
    await updateRow(tx, "training_plans", id, {
      status: "ended",
      ended_at: nowIso(),
      reminder_id: null,
    });
    await softDeleteTrainingPlanReminder(tx, reminder_id ?? trainingPlanReminderId(id));
  }
  return others.map(({ id, reminder_id }) => reminder_id ?? trainingPlanReminderId(id));
}
