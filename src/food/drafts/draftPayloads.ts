import type { FoodFields } from "@/food/portion/entryTotals";
import type { IngredientRow } from "@/records/ingredientRows";
import type { MacroMode } from "@/records/rows.types";
import { mapPer100Columns, type Per100Values } from "@/records/totals";
import { newId } from "@/values/newId";
import { isFiniteNumber } from "@/values/numbers";
import { isObject, parseObject } from "@/values/parseObject";

/** Where the amounts of a food come from. */
export interface FoodSource {
  per100: Per100Values;
  /** Grams of the piece or portion for which they were rounded, if they were. */
  pieceWeight: number | null;
}

/** What the food editor holds, as it was typed. */
export interface EntryDraftPayload {
  entryDate: string;
  food: string;
  /** Grams of one piece. */
  weight: string;
  /** In 100 g or, in the mode "portion", in one piece; the macros too. */
  kcal: string;
  protein: string;
  fat: string;
  carbs: string;
  fiber: string;
  mode: MacroMode;
  tagId: string | null;
  pieces: string;
  /** The food goes into the library and not into the log. */
  library?: boolean;
  barcode: string | null;
  /** The energy was taken over as it was, not worked out from typed macros. */
  kcalFromImport: boolean;
  /** Whether another weight of a portion contains more or less. Older drafts don't tell. */
  followsWeight?: boolean;
  /** Whether what is typed for a portion comes from a label. Older drafts don't tell. */
  hasLabel?: boolean;
  /** As long as no amount was typed. */
  source?: FoodSource;
}

/** What the dish editor holds. */
export interface DishDraftPayload {
  name: string;
  tagId: string | null;
  ingredients: IngredientRow[];
}

/** What is typed while a dish is being logged. */
export interface LogDishDraftPayload {
  /** Empty while it is the date that the screen was opened with. */
  logDate: string;
  /** Weights as typed, by the ids of the dish's ingredients. */
  weights: Record<string, string>;
  excludedIds: string[];
}

/** Null when it is no such draft. */
export function parseEntryDraftPayload(text: string): EntryDraftPayload | null {
  const payload = parseObject(text);
  return isText(payload?.entryDate) ? toEntryDraftPayload(payload) : null;
}

/** The keys stand in the order in which the food editor writes them. */
export function toEntryDraftPayload(payload: Record<string, unknown>): EntryDraftPayload {
  return {
    entryDate: textOr(payload.entryDate, ""),
    food: textOr(payload.food, ""),
    weight: textOr(payload.weight, ""),
    kcal: textOr(payload.kcal, ""),
    protein: textOr(payload.protein, ""),
    fat: textOr(payload.fat, ""),
    carbs: textOr(payload.carbs, ""),
    fiber: textOr(payload.fiber, ""),
    mode: readMode(payload.mode),
    tagId: textOr(payload.tagId, null),
    pieces: textOr(payload.pieces, "1"),
    ...(typeof payload.library === "boolean" && { library: payload.library }),
    barcode: textOr(payload.barcode, null) || null,
    kcalFromImport: payload.kcalFromImport === true,
    ...(typeof payload.followsWeight === "boolean" && { followsWeight: payload.followsWeight }),
    ...(typeof payload.hasLabel === "boolean" && { hasLabel: payload.hasLabel }),
    ...(isFoodSource(payload.source) && { source: payload.source }),
  };
}

/** The amounts of a draft, as a form holds them. */
export function toFoodFields(draft: EntryDraftPayload): FoodFields {
  return {
    weight: draft.weight,
    kcalPer100: draft.kcal,
    proteinPer100: draft.protein,
    fatPer100: draft.fat,
    carbsPer100: draft.carbs,
    fiberPer100: draft.fiber,
    macroMode: draft.mode,
    pieces: draft.pieces,
  };
}

function isFoodSource(source: unknown): source is FoodSource {
  if (!isObject(source) || !isObject(source.per100)) return false;
  const { kcal, protein, fat, carbs, fiber } = source.per100;
  const { pieceWeight } = source;
  return (
    [kcal, protein, fat, carbs, fiber].every(isFiniteNumber) &&
    (pieceWeight === null || isFiniteNumber(pieceWeight))
  );
}

export function parseDishDraftPayload(text: string): DishDraftPayload | null {
  const payload = parseObject(text);
  if (!Array.isArray(payload?.ingredients)) return null;
  return {
    name: textOr(payload.name, ""),
    tagId: textOr(payload.tagId, null),
    ingredients: sanitizeIngredientRows(payload.ingredients),
  };
}

export function parseLogDishDraftPayload(text: string): LogDishDraftPayload | null {
  const payload = parseObject(text);
  if (!isText(payload?.logDate)) return null;
  const { logDate, weights, excludedIds } = payload;
  return {
    logDate,
    weights: Object.fromEntries(Object.entries(isObject(weights) ? weights : {}).filter(isTyped)),
    excludedIds: Array.isArray(excludedIds) ? excludedIds.filter(isText) : [],
  };
}

/** Whatever is no ingredient is left out. */
export function sanitizeIngredientRows(rows: unknown): IngredientRow[] {
  return Array.isArray(rows) ? rows.filter(isObject).map(toIngredientRow) : [];
}

function toIngredientRow(row: Record<string, unknown>): IngredientRow {
  const barcode = textOr(row.barcode, "");
  return {
    tempId: textOr(row.tempId, "") || newId(),
    food_name: textOr(row.food_name, ""),
    weight: textOr(row.weight, ""),
    ...mapPer100Columns((amount) => textOr(row[amount], "")),
    macroMode: readMode(row.macroMode),
    pieces: textOr(row.pieces, "1"),
    ...(barcode && { barcode }),
  };
}

function readMode(mode: unknown): MacroMode {
  return mode === "portion" ? "portion" : "per100";
}

function textOr<Other>(value: unknown, other: Other): string | Other {
  return isText(value) ? value : other;
}

function isText(value: unknown): value is string {
  return typeof value === "string";
}

function isTyped(entry: [string, unknown]): entry is [string, string] {
  return isText(entry[1]);
}
