import {
  insertBasketItemRows,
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
  insertNoteRow,
  insertReminderRows,
  insertTrainingPlanRows,
  insertTrainingPlanWeekRows,
  insertWeightEntryRows,
} from "@/db/rows/insertRows";
import type { InsertOptions } from "@/db/rows/rowWriters";
import { updateRows } from "@/db/rows/updateRow";
import { type TableName, tableColumns } from "@/db/schema";
import { settleReceivedRows } from "@/db/upgrade/settleReceivedRows";
import type { Database } from "@/platform/database/database.types";
import type { DataCategory } from "@/records/dataCategories";
import type { FormDraftRow } from "@/records/rows.types";
import { nowIso, todayISO } from "@/values/dates";
import { keepDoneSessions } from "../calendar/reconcileIntervalsSessions";
import { followDeficit, seedDeficitPhaseIfMissing } from "../tables/deficitPhases";
import { deleteStrayPlanReminders, ensureInternalReminders } from "../tables/reminders";
import { checkRows } from "./checkRows";
import type { DataExport } from "./exportAllData";
import { replaceProfile } from "./replaceProfile";
import { deleteDishTables, deleteTrainingPlanTables, deleteUserFoods } from "./tableDeletions";
import { tablesOfCategory } from "./tablesOfCategory";

/**
 * What is missing was unknown to an older version, or the file is damaged: that part of the data stays.
 * Only an empty list says that there was nothing.
 */
type ImportedData = { [Table in keyof DataExport]?: DataExport[Table] | null };

/** Nothing was imported, because this part of the data is damaged. */
export class ImportError extends Error {
  override name = "ImportError";

  constructor(
    readonly category: DataCategory,
    cause: unknown,
  ) {
    super(`${category}: ${cause}`, { cause });
  }
}

/**
 * Replaces the chosen parts of the data. What was there is deleted for good; what comes is live and
 * belongs to no account.
 */
export async function importAllData(
  db: Database,
  data: ImportedData,
  categories: readonly DataCategory[],
): Promise<void> {
  const chosen = imports.filter(([category]) => categories.includes(category));
  const tables = chosen.flatMap(([category]) => tablesOfCategory[category]);
  await db.transaction(async (tx) => {
    await reviveDeleted(tx, tables, async () => {
      for (const [category, replace] of chosen) {
        try {
          for (const table of tablesOfCategory[category]) checkTable(data, table);
          await replace(tx, data);
        } catch (error) {
          throw new ImportError(category, error);
        }
      }
    });
    // Without its plan, a reminder would ring every week, and nothing could delete it.
    if (tables.includes("reminders") || tables.includes("training_plans")) {
      await deleteStrayPlanReminders(tx);
    }
    // Their workouts may be gone by now, or stand in the calendar of another account.
    if (tables.includes("events")) await keepDoneSessions(tx, todayISO());
    await settleReceivedRows(tx, tables.includes("events") ? rowsOf(data, "events") : []);
  });
}

/** What was deleted here and is live again counts as changed now, or a sync would delete it once more. */
async function reviveDeleted(
  tx: Database,
  tables: readonly TableName[],
  replaceAll: () => Promise<void>,
): Promise<void> {
  const deletedIds = new Map<TableName, string>();
  for (const table of tables) {
    const columns = tableColumns[table];
    if (!("id" in columns && "deleted_at" in columns)) continue;
    const deleted = await tx.first<{ ids: string }>(
      `SELECT json_group_array(id) AS ids FROM ${table} WHERE deleted_at IS NOT NULL`,
    );
    deletedIds.set(table, deleted?.ids ?? "[]");
  }
  await replaceAll();
  for (const [table, ids] of deletedIds) {
    const isRevived = "deleted_at IS NULL AND id IN (SELECT value FROM json_each(?))";
    await updateRows(tx, table, { updated_at: nowIso() }, isRevived, [ids]);
  }
}

/** In this order: drafts are kept only for entries and dishes that exist. */
const imports: [DataCategory, (tx: Database, data: ImportedData) => Promise<void>][] = [
  ["log", importLog],
  ["archive", importArchive],
  ["profile", importProfile],
  ["dishes", importDishes],
  ["foods", importFoods],
  ["events", importEvents],
  ["trainingPlans", importTrainingPlans],
  ["mealReminders", importReminders],
];

const unowned = { withoutOwner: true };

function checkTable(data: ImportedData, table: keyof DataExport) {
  const isOneRow = table === "profile" || table === "note";
  checkRows(table, isOneRow ? [data[table] ?? {}] : rowsOf(data, table));
}

function rowsOf<Table extends Exclude<keyof DataExport, "profile" | "note">>(
  data: ImportedData,
  table: Table,
): DataExport[Table] {
  return data[table] ?? [];
}

async function importLog(tx: Database, data: ImportedData) {
  await replaceTable(tx, "entries", data.entries, insertEntryRows);
  await replaceTable(tx, "meal_tags", data.meal_tags, insertMealTagRows);
  await replaceTable(tx, "daily_targets", data.daily_targets, insertDailyTargetRows);
  await replaceTable(tx, "weight_entries", data.weight_entries, insertWeightEntryRows);
  const basketItems = data.basket_items?.filter((item) => item.basket_type !== "dish");
  await replaceTable(tx, "basket_items", basketItems, insertBasketItemRows);
}

async function replaceTable<Row>(
  tx: Database,
  table: TableName,
  rows: readonly Row[] | null | undefined,
  insertRows: (tx: Database, rows: readonly Row[], options: InsertOptions) => Promise<void>,
) {
  if (!rows) return;
  await tx.exec(`DELETE FROM ${table}`);
  await insertRows(tx, rows, unowned);
}

/**
 * Days that are there stay as they are. A phone that had two accounts may bring two sums of a day: as
 * everywhere, that of more food counts.
 */
function importArchive(tx: Database, data: ImportedData) {
  const days = [...rowsOf(data, "entries_archive")];
  days.sort((one, other) => other.entry_count - one.entry_count);
  return insertEntriesArchiveRows(tx, days, { ...unowned, onConflict: "ignore" });
}

async function importProfile(tx: Database, data: ImportedData) {
  const { profile, note, deficit_phases } = data;
  const today = todayISO();
  if (profile !== undefined) await replaceProfile(tx, profile, unowned);
  if (note !== undefined) await tx.exec("DELETE FROM note");
  if (note) await insertNoteRow(tx, note, unowned);
  await replaceTable(tx, "deficit_phases", deficit_phases, insertDeficitPhaseRows);
  await seedDeficitPhaseIfMissing(tx, today);
  // A profile from before there were phases leaves those of this phone, and its cut begins today.
  if (profile !== undefined && !deficit_phases) {
    await followDeficit(tx, profile?.deficit_kcal ?? 0, today);
  }
}

async function importDishes(tx: Database, data: ImportedData) {
  const { dishes } = data;
  if (dishes) {
    const ingredients = partsOf(data, "dish_ingredients", dishes);
    const dishIds = new Set(dishes.map(({ id }) => id));
    await deleteDishTables(tx);
    await insertDishRows(tx, dishes, unowned);
    await insertDishIngredientRows(
      tx,
      ingredients.filter(({ dish_id }) => dishIds.has(dish_id)),
      unowned,
    );
  }
  await restoreDrafts(tx, ["dish", "log-dish"], data.drafts);
}

/** Every version has written both or neither. */
function partsOf<Table extends "dish_ingredients" | "training_plan_weeks">(
  data: ImportedData,
  table: Table,
  wholes: readonly unknown[],
): DataExport[Table] {
  if (!data[table] && wholes.length > 0) throw new TypeError(`${table}: missing`);
  return rowsOf(data, table);
}

async function importFoods(tx: Database, data: ImportedData) {
  const foods = data.food_library;
  if (foods) {
    await deleteUserFoods(tx);
    // A built-in or community food that the user changed has kept its id and takes its place again.
    await tx.run("DELETE FROM food_library WHERE id IN (SELECT value FROM json_each(?))", [
      JSON.stringify(foods.map(({ id }) => id)),
    ]);
    await insertFoodLibraryRows(tx, foods, unowned);
  }
  await restoreDrafts(tx, ["entry"], data.drafts);
}

function importEvents(tx: Database, data: ImportedData) {
  return replaceTable(tx, "events", data.events, insertEventRows);
}

async function importTrainingPlans(tx: Database, data: ImportedData) {
  const plans = data.training_plans;
  if (!plans) return;
  const weeks = partsOf(data, "training_plan_weeks", plans);
  const planIds = new Set(plans.map(({ id }) => id));
  await deleteTrainingPlanTables(tx);
  await insertTrainingPlanRows(tx, plans, unowned);
  await insertTrainingPlanWeekRows(
    tx,
    weeks.filter(({ plan_id }) => planIds.has(plan_id)),
    unowned,
  );
}

/** The user's own reminders arrive switched off. */
async function importReminders(tx: Database, data: ImportedData) {
  const reminders = data.reminders?.map((reminder) => ({
    ...reminder,
    enabled: reminder.kind ? reminder.enabled : 0,
  }));
  await replaceTable(tx, "reminders", reminders, insertReminderRows);
  await ensureInternalReminders(tx);
}

async function restoreDrafts(
  tx: Database,
  kinds: readonly FormDraftRow["kind"][],
  drafts: readonly FormDraftRow[] | null | undefined,
) {
  if (drafts) {
    await tx.run("DELETE FROM drafts WHERE kind IN (SELECT value FROM json_each(?))", [
      JSON.stringify(kinds),
    ]);
    await insertDraftRows(
      tx,
      drafts.filter(({ kind }) => kinds.includes(kind)),
      unowned,
    );
  }
  await pruneOrphanEditDrafts(tx);
}

/** Drafts of new records stay. */
function pruneOrphanEditDrafts(tx: Database) {
  const isMissing = (table: TableName) =>
    `NOT EXISTS (SELECT 1 FROM ${table} WHERE id = target_id AND deleted_at IS NULL)`;
  return tx.run(
    `DELETE FROM drafts
     WHERE target_id IS NOT NULL AND iif(kind = 'entry', ${isMissing("entries")}, ${isMissing("dishes")})`,
  );
}
