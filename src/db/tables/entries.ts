import { insertEntryRow } from "@/db/rows/insertRows";
import { softDelete } from "@/db/rows/softDelete";
import { updateRow } from "@/db/rows/updateRow";
import type { Database, RunResult } from "@/platform/database/database.types";
import { logFailure } from "@/platform/logFailure";
import type { EntryRow } from "@/records/rows.types";
import {
  mapTotals,
  TOTALS_COLUMNS,
  type TotalsColumns,
  toTotals,
  toTotalsColumns,
} from "@/records/totals";
import { nowIso } from "@/values/dates";
import { fmt1 } from "@/values/numbers";
import { findFoodOf } from "./findFoodOf";
import { IS_LIVE_FOOD } from "./liveEntries";

const DAY_ENTRY_COLUMNS = [
  "id",
  "food_name",
  "quantity",
  ...TOTALS_COLUMNS,
  "kcal_provided",
  "entry_type",
  "source",
  "tag_id",
  "pieces",
  "macro_mode",
] as const satisfies (keyof EntryRow)[];

export type DayEntry = Pick<EntryRow, (typeof DAY_ENTRY_COLUMNS)[number]>;

/** Food and activities, in the order in which they were logged, on whatever phone. */
export function getDayEntries(
  db: Database,
  date: string,
): Promise<(DayEntry & Pick<EntryRow, "dish_id">)[]> {
  return db.all(
    `SELECT ${DAY_ENTRY_COLUMNS.join(", ")}, dish_id FROM entries
     WHERE date = ? AND deleted_at IS NULL ORDER BY logged_at IS NULL, logged_at, rowid`,
    [date],
  );
}

/** The food with a tag, or without any for null; the newest day first. */
export function getEntriesByTagInRange(
  db: Database,
  from: string,
  to: string,
  tagId: string | null,
): Promise<DayEntry[]> {
  return db.all(
    `SELECT ${DAY_ENTRY_COLUMNS.join(", ")} FROM entries
     WHERE date BETWEEN ? AND ? AND tag_id IS ? AND ${IS_LIVE_FOOD}
     ORDER BY date DESC, rowid`,
    [from, to, tagId],
  );
}

export function getAutoMealEntry(db: Database, date: string): Promise<DayEntry | null> {
  return db.first(
    `SELECT ${DAY_ENTRY_COLUMNS.join(", ")} FROM entries
     WHERE date = ? AND source = 'auto_buffer' AND deleted_at IS NULL`,
    [date],
  );
}

/** Whether the day has one, or one that was deleted. */
export async function hadAutoMealEntry(db: Database, date: string): Promise<boolean> {
  const sql = "SELECT 1 FROM entries WHERE date = ? AND source = 'auto_buffer'";
  return (await db.first(sql, [date])) !== null;
}

/** Finds deleted entries too. */
export function getEntryById(db: Database, id: string): Promise<EntryRow | null> {
  return db.first("SELECT * FROM entries WHERE id = ?", [id]);
}

/** By their ids; finds deleted entries too. */
export async function getEntriesByIds(
  db: Database,
  ids: readonly string[],
): Promise<Map<string, EntryRow>> {
  if (ids.length === 0) return new Map();
  const entries = await db.all<EntryRow>(
    "SELECT * FROM entries WHERE id IN (SELECT value FROM json_each(?))",
    [JSON.stringify(ids)],
  );
  return new Map(entries.map((entry) => [entry.id, entry]));
}

const FOOD_HISTORY_COLUMNS = [
  "id",
  "food_name",
  "date",
  "quantity",
  ...TOTALS_COLUMNS,
  "tag_id",
  "pieces",
  "macro_mode",
  "source",
] as const satisfies (keyof EntryRow)[];

export type FoodHistoryEntry = Pick<EntryRow, (typeof FOOD_HISTORY_COLUMNS)[number]>;

interface HistoryRange {
  /** The first day. */
  from?: string;
  /** The day after the last one. */
  before?: string;
}

/** All food ever logged, or that of some days; the latest first. */
export function getFoodHistory(
  db: Database,
  { from = "", before = AFTER_ALL_DAYS }: HistoryRange = {},
): Promise<FoodHistoryEntry[]> {
  return db.all(
    `SELECT ${FOOD_HISTORY_COLUMNS.join(", ")} FROM entries
     WHERE date >= ? AND date < ? AND ${IS_LIVE_FOOD} ORDER BY date DESC, rowid DESC`,
    [from, before],
  );
}

/** Sorts after every date. */
const AFTER_ALL_DAYS = "~";

/**
 * Another text once the log before a day has changed, for which count and time are enough: its food can
 * no longer be edited. All of it would take long to read.
 */
export async function getFoodHistoryMark(db: Database, before: string): Promise<string> {
  const log = await db.first<{ mark: string }>(
    "SELECT count(*) || ' ' || coalesce(max(updated_at), '') AS mark FROM entries WHERE date < ?",
    [before],
  );
  return log?.mark ?? "";
}

/** The day on which the log has that many entries before another day; null when it has fewer. */
export async function findDayBack(
  db: Database,
  before: string,
  entryCount: number,
): Promise<string | null> {
  const entry = await db.first<Pick<EntryRow, "date">>(
    "SELECT date FROM entries WHERE date < ? ORDER BY date DESC LIMIT 1 OFFSET ?",
    [before, entryCount - 1],
  );
  return entry?.date ?? null;
}

export function getDeletedEntries(db: Database): Promise<EntryRow[]> {
  return db.all("SELECT * FROM entries WHERE deleted_at IS NOT NULL");
}

type EntryInsertedListener = (db: Database, tagId: string) => Promise<unknown>;

let entryInsertedListener: EntryInsertedListener | null = null;

/** It hears of each food that is logged with a tag, once that is saved. There is one at most. */
export function setEntryInsertedListener(listener: EntryInsertedListener | null): void {
  entryInsertedListener = listener;
}

type NewEntry = Omit<TotalsColumns, "fiber_g"> &
  Pick<EntryRow, "id" | "date" | "food_name" | "quantity"> &
  Partial<Pick<EntryRow, "fiber_g" | "tag_id" | "pieces" | "macro_mode" | "dish_id" | "food_id">>;

/**
 * The amounts are those of all pieces together. Without a food id the entry is linked to the library food
 * that has its values, if there is one: that tells later whether they were corrected.
 */
export async function insertEntry(db: Database, entry: NewEntry): Promise<void> {
  const now = nowIso();
  const { fiber_g = 0 } = entry;
  const food_id = entry.food_id ?? (await findFoodOf(db, { ...entry, fiber_g }))?.id;
  await insertEntryRow(db, {
    id: entry.id,
    food_name: entry.food_name,
    date: entry.date,
    quantity: entry.quantity,
    kcal: entry.kcal,
    protein_g: entry.protein_g,
    fat_g: entry.fat_g,
    carbs_g: entry.carbs_g,
    fiber_g,
    entry_type: "food",
    source: "manual",
    tag_id: entry.tag_id,
    pieces: entry.pieces === undefined ? 1 : entry.pieces,
    macro_mode: entry.macro_mode,
    dish_id: entry.dish_id,
    food_id,
    logged_at: now,
    updated_at: now,
  });
  const { tag_id } = entry;
  if (tag_id) db.afterCommit((committed) => tellEntryInserted(committed, tag_id));
}

/** Nobody waits for the listener, which may have to ask the user for a permission first. */
function tellEntryInserted(db: Database, tagId: string) {
  entryInsertedListener?.(db, tagId).catch(logFailure("The listener for logged foods"));
}

type EditedEntry = TotalsColumns &
  Pick<EntryRow, "food_name" | "quantity" | "tag_id" | "pieces" | "macro_mode"> &
  Partial<Pick<EntryRow, "date" | "food_id">>;

/** Without a date the entry stays on its day, and without a food id it keeps its own; null removes it. */
export function updateEntry(db: Database, id: string, entry: EditedEntry): Promise<RunResult> {
  const changes = {
    food_name: entry.food_name,
    quantity: entry.quantity,
    ...toTotalsColumns(mapTotals(toTotals(entry), fmt1)),
    tag_id: entry.tag_id,
    pieces: entry.pieces,
    macro_mode: entry.macro_mode,
    date: entry.date,
    food_id: entry.food_id,
  };
  return updateRow(db, "entries", id, changes, "deleted_at IS NULL");
}

/** One more piece of the same size. */
export function incrementEntryPieces(db: Database, id: string): Promise<RunResult> {
  const grown = (column: string) => `${column} * (${PIECES} + 1) / ${PIECES}`;
  return db.run(
    `UPDATE entries SET quantity = ${grown("quantity")}, pieces = ${PIECES} + 1, updated_at = ?,
       ${TOTALS_COLUMNS.map((column) => `${column} = round(${grown(column)}, 1)`).join(", ")}
     WHERE id = ?`,
    [nowIso(), id],
  );
}

/** Older entries know no number of pieces, or 0. */
const PIECES = "max(coalesce(pieces, 1), 1)";

export function deleteEntry(db: Database, id: string): Promise<RunResult> {
  return softDelete(db, "entries", "id = ?", [id]);
}

export function deleteEntryIfLive(db: Database, id: string): Promise<RunResult> {
  return softDelete(db, "entries", "id = ? AND deleted_at IS NULL", [id]);
}

/** Activities stay. */
export function deleteAllFoodHistory(db: Database): Promise<RunResult> {
  return softDelete(db, "entries", IS_LIVE_FOOD);
}

type AutoMeal = Pick<EntryRow, "date" | "food_name"> & Omit<TotalsColumns, "fiber_g">;

/** The day's one entry that stands for food nobody logs; it replaces the one it has. */
export function upsertAutoMealEntry(
  db: Database,
  { date, food_name, kcal, protein_g, fat_g, carbs_g }: AutoMeal,
): Promise<RunResult> {
  return insertEntryRow(
    db,
    {
      id: `auto-meal-${date}`,
      food_name,
      date,
      quantity: 1,
      kcal,
      protein_g,
      fat_g,
      carbs_g,
      entry_type: "food",
      source: "auto_buffer",
    },
    { onConflict: "replace" },
  );
}

export function deleteAutoMealEntry(db: Database, date: string): Promise<RunResult> {
  return softDelete(db, "entries", "date = ? AND source = 'auto_buffer'", [date]);
}
