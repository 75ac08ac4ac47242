import { seedDeficitPhaseIfMissing } from "@/db/deficitPhases";
import { archiveCutoff } from "@/db/entriesArchive";
import { upsertNote } from "@/db/note";
import { softDeleteTrainingPlanReminder, trainingPlanReminderId } from "@/db/reminders";
import {
  insertDailyTargetRows,
  insertDeficitPhaseRows,
  insertDishIngredientRows,
  insertDishRows,
  insertDraftRows,
  insertEntriesArchiveRows,
  insertEntryRows,
  insertEventRows,
  insertFoodLibraryRows,
  insertMealTagRows,
  insertReminderRows,
  insertTrainingPlanRows,
  insertTrainingPlanWeekRows,
  insertWeightEntryRows,
} from "@/db/rows/insertRows";
import type { InsertOptions } from "@/db/rows/rowWriters";
import { softDelete } from "@/db/rows/softDelete";
import { updateRow } from "@/db/rows/updateRow";
import { settleReceivedRows } from "@/db/upgrade/settleReceivedRows";
import type { Database } from "@/platform/database/database.types";
import { isBlankProfile } from "@/records/profile";
import { INTERNAL_CUT_NUDGE_ID } from "@/records/reminder";
import type {
  FoodLibraryRow,
  ProfileTableRow,
  TableRows,
  TrainingPlanWeekRow,
} from "@/records/rows.types";
import { nowIso, todayISO } from "@/values/dates";
import type { SyncedTable } from "./changedRows";
import { replaceProfile } from "./replaceProfile";

/** Rows of other phones, with their times on this phone's clock. Of a deleted one, id and times count. */
export type ReceivedRows = { [Table in SyncedTable]: TableRows[Table][] };

interface Receiver {
  accountId: string;
  /** Whether the phone has never been in step with the account. */
  isNew: boolean;
}

export interface Reception {
  /** The reminders that were here before, deleted or not. */
  knownReminderIds: ReadonlySet<string>;
  /** The reminders of training plans that gave way to another one. */
  endedReminderIds: readonly string[];
}

/**
 * Takes over what is newer than here, and what was deleted elsewhere, whenever that was. All of it or
 * nothing.
 */
export function receiveRows(
  db: Database,
  received: ReceivedRows,
  { accountId, isNew }: Receiver,
): Promise<Reception> {
  const rows = withOwner(received, accountId);
  return db.transaction(async (tx) => {
    await writeRows(tx, "meal_tags", rows.meal_tags);
    const knownReminderIds = await receiveReminders(tx, rows.reminders);
    await writeRows(tx, "deficit_phases", rows.deficit_phases);
    const endedReminderIds = await receivePlans(tx, rows);
    await receiveLog(tx, rows, accountId);
    await receiveDishes(tx, rows);
    await receiveFoods(tx, rows.food_library);
    await writeRows(tx, "weight_entries", rows.weight_entries);
    const newEvents = await listNewer(tx, "events", rows.events);
    await writeRows(tx, "events", rows.events);
    await writeRows(tx, "daily_targets", rows.daily_targets);
    await receiveProfile(tx, rows.profile[0], isNew);
    await receiveNote(tx, rows, accountId);
    // Only for what has come in: the user may have cleared the log of the other sessions.
    await settleReceivedRows(tx, newEvents);
    return { knownReminderIds, endedReminderIds };
  });
}

function withOwner(rows: ReceivedRows, user_id: string): ReceivedRows {
  const owned = Object.entries(rows).map(([table, some]) => [
    table,
    some.map((row) => ({ ...row, user_id })),
  ]);
  return Object.fromEntries(owned);
}

type ListTable = Exclude<SyncedTable, "profile" | "note" | "entries_archive">;

const inserts: {
  [Table in ListTable]: (
    db: Database,
    rows: readonly TableRows[Table][],
    options: InsertOptions,
  ) => Promise<void>;
} = {
  entries: insertEntryRows,
  dishes: insertDishRows,
  dish_ingredients: insertDishIngredientRows,
  food_library: insertFoodLibraryRows,
  weight_entries: insertWeightEntryRows,
  events: insertEventRows,
  daily_targets: insertDailyTargetRows,
  meal_tags: insertMealTagRows,
  reminders: insertReminderRows,
  deficit_phases: insertDeficitPhaseRows,
  drafts: insertDraftRows,
  training_plans: insertTrainingPlanRows,
  training_plan_weeks: insertTrainingPlanWeekRows,
};

async function writeRows<Table extends ListTable>(
  tx: Database,
  table: Table,
  rows: readonly TableRows[Table][],
): Promise<void> {
  await inserts[table](tx, rows.filter(isLive), { onConflict: "replaceIfNewer" });
  await deleteRows(tx, table, rows);
}

function isLive({ deleted_at }: { deleted_at: string | null }): boolean {
  return deleted_at === null;
}

async function deleteRows<Table extends ListTable>(
  tx: Database,
  table: Table,
  rows: readonly TableRows[Table][],
  condition = "true",
): Promise<void> {
  const gone = rows
    .filter((row) => !isLive(row))
    .map(({ id, deleted_at, updated_at }) => ({ id, deleted_at, updated_at }));
  if (gone.length === 0) return;
  await tx.run(
    `UPDATE ${table} SET (deleted_at, updated_at) = (gone.value ->> 'deleted_at', gone.value ->> 'updated_at')
     FROM json_each(?) AS gone WHERE ${table}.id = gone.value ->> 'id' AND ${condition}`,
    [JSON.stringify(gone)],
  );
}

/** The received live rows that will be written. */
async function listNewer<Table extends ListTable>(
  tx: Database,
  table: Table,
  rows: readonly TableRows[Table][],
): Promise<TableRows[Table][]> {
  const live = rows.filter(isLive);
  const stored = await tx.all<{ id: string; updated_at: string | null }>(
    `SELECT id, updated_at FROM ${table} WHERE id IN (SELECT value FROM json_each(?))`,
    [listIds(live)],
  );
  const times = new Map(stored.map(({ id, updated_at }) => [id, updated_at]));
  return live.filter(({ id, updated_at }) => {
    const time = times.get(id);
    return time === undefined || (time !== null && (updated_at ?? "") > time);
  });
}

function listIds(rows: readonly { id: string | number }[]): string {
  return JSON.stringify(rows.map(({ id }) => id));
}

/** Each phone decides for itself which reminders ring; one that is new here is off. */
async function receiveReminders(
  tx: Database,
  rows: ReceivedRows["reminders"],
): Promise<ReadonlySet<string>> {
  const known = await tx.all<{ id: string; enabled: number }>(
    "SELECT id, enabled FROM reminders WHERE id IN (SELECT value FROM json_each(?))",
    [listIds(rows)],
  );
  const switches = new Map(known.map(({ id, enabled }) => [id, enabled]));
  const wanted = rows.filter((row) => isLive(row) || row.id !== INTERNAL_CUT_NUDGE_ID);
  await writeRows(
    tx,
    "reminders",
    wanted.map((row) => ({ ...row, enabled: switches.get(row.id) ?? 0 })),
  );
  return new Set(switches.keys());
}

/** Gives the reminders of the plans that ended because another one is newer. */
async function receivePlans(
  tx: Database,
  { training_plans, training_plan_weeks }: ReceivedRows,
): Promise<string[]> {
  await writeRows(tx, "training_plans", training_plans);
  await deleteRows(tx, "training_plan_weeks", training_plan_weeks);
  for (const week of training_plan_weeks.filter(isLive)) await receiveWeek(tx, week);
  // A week that was changed here while its plan was deleted elsewhere.
  await softDelete(tx, "training_plan_weeks", `deleted_at IS NULL AND plan_id IN ${DELETED_PLANS}`);
  return training_plans.length > 0 ? keepOneActivePlan(tx) : [];
}

const DELETED_PLANS = "(SELECT id FROM training_plans WHERE deleted_at IS NOT NULL)";

/** Two phones may have made the same week of a plan: the newer one stays. */
async function receiveWeek(tx: Database, week: TrainingPlanWeekRow): Promise<void> {
  if (await tx.first(`SELECT 1 WHERE ? IN ${DELETED_PLANS}`, [week.plan_id])) return;
  const twin = await tx.first<Pick<TrainingPlanWeekRow, "id" | "updated_at">>(
    `SELECT id, updated_at FROM training_plan_weeks
     WHERE plan_id = ? AND week_index = ? AND id <> ? AND deleted_at IS NULL`,
    [week.plan_id, week.week_index, week.id],
  );
  if (twin) {
    const [twinTime, time] = [twin.updated_at ?? "", week.updated_at ?? ""];
    if (twinTime > time || (twinTime === time && twin.id > week.id)) return;
    await softDelete(tx, "training_plan_weeks", "id = ?", [twin.id]);
  }
  await writeRows(tx, "training_plan_weeks", [week]);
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

/** Food of a day that is kept as its sum must not count beside it. */
async function receiveLog(tx: Database, rows: ReceivedRows, accountId: string): Promise<void> {
  const cutoff = archiveCutoff(todayISO());
  await insertEntriesArchiveRows(
    tx,
    rows.entries_archive.filter((day) => isLive(day) && day.date < cutoff),
    { onConflict: "ignore" },
  );
  const archived = await tx.all<{ date: string }>(
    `SELECT date FROM entries_archive
     WHERE date < ? AND deleted_at IS NULL AND user_id IN (?, '')`,
    [cutoff, accountId],
  );
  const archivedDates = new Set(archived.map(({ date }) => date));
  const isFolded = (entry: (typeof rows.entries)[number]) =>
    isLive(entry) && entry.entry_type === "food" && archivedDates.has(entry.date);
  const foldedIds = new Set(rows.entries.filter(isFolded).map(({ id }) => id));

  await receiveDrafts(
    tx,
    rows.drafts.filter(
      ({ kind, target_id }) => kind !== "entry" || !foldedIds.has(target_id ?? ""),
    ),
  );
  await writeRows(
    tx,
    "entries",
    rows.entries.filter(({ id }) => !foldedIds.has(id)),
  );
}

const DRAFT_KINDS = ["dish", "entry", "log-dish"];

/** What is still being typed here outlives an older deletion. */
async function receiveDrafts(tx: Database, rows: ReceivedRows["drafts"]): Promise<void> {
  const known = rows.filter(({ kind }) => DRAFT_KINDS.includes(kind));
  await insertDraftRows(tx, known.filter(isLive), { onConflict: "replaceIfNewer" });
  await deleteRows(tx, "drafts", known, "drafts.updated_at <= gone.value ->> 'updated_at'");
}

async function receiveDishes(
  tx: Database,
  { dishes, dish_ingredients }: ReceivedRows,
): Promise<void> {
  await writeRows(tx, "dishes", dishes);
  // The database refuses ingredients of a dish that it doesn't have.
  const stored = new Set(
    (await tx.all<{ id: string }>("SELECT id FROM dishes")).map(({ id }) => id),
  );
  await writeRows(
    tx,
    "dish_ingredients",
    dish_ingredients.filter(({ dish_id }) => stored.has(dish_id)),
  );
}

/** Rows of older versions lack these columns, and say nothing about them. */
const LATER_FOOD_COLUMNS = ["barcode", "serving_weight"] as const;

async function receiveFoods(tx: Database, rows: readonly FoodLibraryRow[]): Promise<void> {
  const lacking = rows.filter((row) => LATER_FOOD_COLUMNS.some((column) => !(column in row)));
  const stored = await tx.all<Pick<FoodLibraryRow, "id" | "barcode" | "serving_weight">>(
    `SELECT id, ${LATER_FOOD_COLUMNS.join(", ")} FROM food_library
     WHERE id IN (SELECT value FROM json_each(?))`,
    [listIds(lacking)],
  );
  const kept = new Map(stored.map((row) => [row.id, row]));
  await writeRows(
    tx,
    "food_library",
    rows.map((row) => ({ ...kept.get(row.id), ...row })),
  );
}

/** A filled profile stays; one without anything about the user gives way on a new phone. */
async function receiveProfile(
  tx: Database,
  profile: ProfileTableRow | undefined,
  isNew: boolean,
): Promise<void> {
  if (!profile || !isLive(profile)) return;
  const stored = await tx.first<ProfileTableRow>("SELECT * FROM profile");
  if (stored && !(isNew && isLive(stored) && isBlankProfile(stored))) return;
  await replaceProfile(tx, {
    ...profile,
    language: stored?.language ?? profile.language,
    intervals_icu_api_key: null,
    gemini_api_key: null,
    synced_at: null,
  });
  await tx.run("UPDATE profile SET user_id = ?", [profile.user_id]);
  await seedDeficitPhaseIfMissing(tx, todayISO());
}

async function receiveNote(
  tx: Database,
  { note: [note] }: ReceivedRows,
  accountId: string,
): Promise<void> {
  if (!note || !isLive(note) || !note.updated_at) return;
  const stored = await tx.first<{ updated_at: string | null }>("SELECT updated_at FROM note");
  if (stored?.updated_at && stored.updated_at >= note.updated_at) return;
  await tx.exec("DELETE FROM note");
  await upsertNote(tx, note.body ?? null, note.updated_at, accountId);
}
