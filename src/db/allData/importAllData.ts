import { seedDeficitPhaseIfMissing } from "@/db/deficitPhases";
import { deleteStrayPlanReminders, ensureInternalReminders } from "@/db/reminders";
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
  insertReminderRows,
  insertTrainingPlanRows,
  insertTrainingPlanWeekRows,
  insertWeightEntryRows,
} from "@/db/rows/insertRows";
import { type TableName, tableColumns } from "@/db/schema";
import { settleReceivedRows } from "@/db/upgrade/settleReceivedRows";
import type { Database } from "@/platform/database/database.types";
import type { DataCategory } from "@/records/dataCategories";
import type { FormDraftRow } from "@/records/rows.types";
import { nowIso, todayISO } from "@/values/dates";
import { checkRows } from "./checkRows";
import type { DataExport } from "./exportAllData";
import { replaceProfile } from "./replaceProfile";
import {
  deleteDishTables,
  deleteNoteAndPhases,
  deleteTrainingPlanTables,
  deleteUserFoods,
} from "./tableDeletions";

/** A list that is missing counts as empty. */
type ImportedData = { [Table in keyof DataExport]?: DataExport[Table] | null };

/**
 * Replaces the chosen parts of the data. What was there is deleted for good; what comes is live and
 * belongs to no account.
 */
export async function importAllData(
  db: Database,
  data: ImportedData,
  categories: readonly DataCategory[],
): Promise<void> {
  const chosen = imports.filter(({ category }) => categories.includes(category));
  const tables = chosen.flatMap((part) => part.tables);
  for (const table of tables) checkTable(data, table);
  await db.transaction(async (tx) => {
    await reviveDeleted(tx, tables, async () => {
      for (const { replace } of chosen) await replace(tx, data);
    });
    // Without its plan, a reminder would ring every week, and nothing could delete it.
    if (tables.includes("reminders") || tables.includes("training_plans")) {
      await deleteStrayPlanReminders(tx);
    }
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
    await tx.run(
      `UPDATE ${table} SET updated_at = ?
       WHERE deleted_at IS NULL AND id IN (SELECT value FROM json_each(?))`,
      [nowIso(), ids],
    );
  }
}

interface Import {
  category: DataCategory;
  /** Those of a backup that it reads. */
  tables: (keyof DataExport)[];
  replace: (tx: Database, data: ImportedData) => Promise<void>;
}

/** In this order: drafts are kept only for entries and dishes that exist. */
const imports: Import[] = [
  {
    category: "log",
    tables: ["entries", "meal_tags", "daily_targets", "weight_entries", "basket_items"],
    replace: importLog,
  },
  { category: "archive", tables: ["entries_archive"], replace: importArchive },
  {
    category: "profile",
    tables: ["profile", "note", "deficit_phases"],
    replace: importProfile,
  },
  {
    category: "dishes",
    tables: ["dishes", "dish_ingredients", "drafts"],
    replace: importDishes,
  },
  { category: "foods", tables: ["food_library", "drafts"], replace: importFoods },
  { category: "events", tables: ["events"], replace: importEvents },
  {
    category: "trainingPlans",
    tables: ["training_plans", "training_plan_weeks"],
    replace: importTrainingPlans,
  },
  { category: "mealReminders", tables: ["reminders"], replace: importReminders },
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
  await tx.exec(`
    DELETE FROM entries; DELETE FROM daily_targets; DELETE FROM meal_tags;
    DELETE FROM weight_entries; DELETE FROM basket_items;
  `);
  await insertEntryRows(tx, rowsOf(data, "entries"), unowned);
  await insertMealTagRows(tx, rowsOf(data, "meal_tags"), unowned);
  await insertDailyTargetRows(tx, rowsOf(data, "daily_targets"), unowned);
  await insertWeightEntryRows(tx, rowsOf(data, "weight_entries"), unowned);
  const basketItems = rowsOf(data, "basket_items");
  await insertBasketItemRows(
    tx,
    basketItems.filter((item) => item.basket_type !== "dish"),
  );
}

/** Days that are there stay as they are. */
function importArchive(tx: Database, data: ImportedData) {
  return insertEntriesArchiveRows(tx, rowsOf(data, "entries_archive"), {
    ...unowned,
    onConflict: "ignore",
  });
}

async function importProfile(tx: Database, data: ImportedData) {
  const { profile, note } = data;
  await replaceProfile(tx, profile);
  await deleteNoteAndPhases(tx);
  if (note) {
    await tx.run("INSERT INTO note (id, body, updated_at, synced_at) VALUES (1, ?, ?, ?)", [
      note.body ?? null,
      note.updated_at ?? nowIso(),
      note.synced_at ?? null,
    ]);
  }
  await insertDeficitPhaseRows(tx, rowsOf(data, "deficit_phases"), unowned);
  await seedDeficitPhaseIfMissing(tx, todayISO());
}

async function importDishes(tx: Database, data: ImportedData) {
  const dishes = rowsOf(data, "dishes");
  const dishIds = new Set(dishes.map(({ id }) => id));
  const ingredients = rowsOf(data, "dish_ingredients");
  await deleteDishTables(tx);
  await insertDishRows(tx, dishes, unowned);
  await insertDishIngredientRows(
    tx,
    ingredients.filter(({ dish_id }) => dishIds.has(dish_id)),
    unowned,
  );
  await restoreDrafts(tx, ["dish", "log-dish"], rowsOf(data, "drafts"));
}

async function importFoods(tx: Database, data: ImportedData) {
  const foods = rowsOf(data, "food_library");
  await deleteUserFoods(tx);
  // A built-in or community food that the user changed has kept its id and takes its place again.
  await tx.run("DELETE FROM food_library WHERE id IN (SELECT value FROM json_each(?))", [
    JSON.stringify(foods.map(({ id }) => id)),
  ]);
  await insertFoodLibraryRows(tx, foods, unowned);
  await restoreDrafts(tx, ["entry"], rowsOf(data, "drafts"));
}

async function importEvents(tx: Database, data: ImportedData) {
  await tx.exec("DELETE FROM events");
  await insertEventRows(tx, rowsOf(data, "events"), unowned);
}

async function importTrainingPlans(tx: Database, data: ImportedData) {
  const plans = rowsOf(data, "training_plans");
  const planIds = new Set(plans.map(({ id }) => id));
  const weeks = rowsOf(data, "training_plan_weeks");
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
  const reminders = rowsOf(data, "reminders");
  await tx.exec("DELETE FROM reminders");
  await insertReminderRows(
    tx,
    reminders.map((reminder) => ({
      ...reminder,
      enabled: reminder.kind ? reminder.enabled : 0,
    })),
    unowned,
  );
  await ensureInternalReminders(tx);
}

async function restoreDrafts(
  tx: Database,
  kinds: readonly FormDraftRow["kind"][],
  drafts: readonly FormDraftRow[],
) {
  await tx.run("DELETE FROM drafts WHERE kind IN (SELECT value FROM json_each(?))", [
    JSON.stringify(kinds),
  ]);
  await insertDraftRows(
    tx,
    drafts.filter(({ kind }) => kinds.includes(kind)),
    unowned,
  );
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
