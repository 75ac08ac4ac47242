import type { FoodSuggestion } from "@/db/tables/foodSuggestions";
import { type EntryDraftPayload, type FoodSource, toFoodFields } from "@/food/drafts/draftPayloads";
import { type EditedFood, NO_AMOUNTS, withScaleBase } from "@/food/editors/foodEdits";
import { loggingDate } from "@/food/editors/loggingDate";
import { computeCalculated, per100FromTotals } from "@/food/portion/entryTotals";
import { fieldText, macroScaleBase, toMacroFields } from "@/food/portion/macroFields";
import type { MappedFood, ReviewedFood } from "@/food/scanner/mappedFood";
import type { AiEstimate } from "@/records/estimate.types";
import { foodNameKey } from "@/records/foodNameKey";
import { AMOUNTS, per100Of, type Totals, toPer100Values } from "@/records/totals";
import { isCalendarDate } from "@/values/dates";
import { readAmount } from "@/values/numbers";

/** The query of the food editor. "1" is what switches a flag on. */
export type AddEntryRouteParams = Partial<
  Record<
    | "date"
    | "id"
    | "simId"
    | "libraryId"
    | "barcode"
    | "food"
    | "weight"
    | "kcal"
    | "protein"
    | "fat"
    | "carbs"
    | "fiber"
    | "pieces"
    | "locked"
    | "mode"
    | "tag"
    | "fromPaste"
    | "fromSuggestion"
    | "draftId"
    | "library"
    | "scan",
    string
  >
>;

/** What the food editor holds. */
export interface EntryValues extends EditedFood {
  entryDate: string;
  food: string;
  tagId: string | null;
  /** By the user: a suggestion doesn't change it. */
  isTagChosen: boolean;
  /** The food goes into the library and not into the log. */
  libraryMode: boolean;
  /** The dish that a suggestion came from. */
  dishId: string | null;
  /** The next change of the name clears what has come with a suggestion. */
  fromSuggestion: boolean;
  /** The library food to overwrite, as long as the name stays. */
  overwrite: { id: string; nameKey: string } | null;

  barcode: string | null;
  /** A scanned code without a product, for the food that the user goes on with. */
  pendingBarcode: string | null;
  /** Whether the code was such a one. */
  barcodeFromCreate: boolean;
  /** The code of a library food changes only where it is typed. */
  keepsBarcode: boolean;
}

export function openEntryValues(params: AddEntryRouteParams, today: string): EntryValues {
  const isEdit = Boolean(params.id || params.simId || params.libraryId);
  const { date, weight = "", kcal = "", protein = "", fat = "", carbs = "", fiber = "" } = params;
  const values: EntryValues = {
    // An edited entry stays on its day, however long ago that is.
    entryDate: isEdit && date && isCalendarDate(date) ? date : loggingDate(date, today),
    food: params.food ?? "",
    weight,
    kcalPer100: kcal,
    proteinPer100: protein,
    fatPer100: fat,
    carbsPer100: carbs,
    fiberPer100: fiber,
    macroMode: params.mode === "portion" ? "portion" : "per100",
    tagId: params.tag || null,
    isTagChosen: Boolean(params.tag),
    pieces: params.pieces || "1",
    libraryMode: params.library === "1",
    dishId: null,
    fromSuggestion: false,
    overwrite: null,
    hasLabel: true,
    scaleBase: null,
    source: null,
    barcode: params.barcode || null,
    pendingBarcode: null,
    barcodeFromCreate: false,
    keepsBarcode: Boolean(params.libraryId),
  };
  if (params.fromSuggestion === "1") {
    return { ...withSuggestion(values, suggestionOf(params)), pieces: values.pieces };
  }

  const { id, simId, locked, fromPaste } = params;
  const hasLabel = !(id || simId || locked === "1" || fromPaste === "1");
  return withScaleBase({ ...values, hasLabel, source: kcal === "" ? null : sourceOf(values) });
}

function suggestionOf(params: AddEntryRouteParams): FoodSuggestion {
  return {
    food_name: params.food ?? "",
    kcal_per_100: exactNumber(params.kcal),
    protein_per_100: exactNumber(params.protein),
    fat_per_100: exactNumber(params.fat),
    carbs_per_100: exactNumber(params.carbs),
    fiber_per_100: exactNumber(params.fiber),
    last_weight: exactNumber(params.weight),
    last_tag_id: params.tag,
  };
}

/** 0 for a text that is more, or less, than a number. */
function exactNumber(text = ""): number {
  const number = Number(text);
  return Number.isFinite(number) ? number : 0;
}

function sourceOf(values: EntryValues): FoodSource | null {
  const totals = computeCalculated(values);
  return (
    totals && {
      per100: per100FromTotals(totals),
      pieceWeight: totals.totalWeight / totals.pieces,
    }
  );
}

/** Typed where the food is chosen. */
export function withFood(values: EntryValues, food: string): EntryValues {
  const cleared = values.fromSuggestion ? { ...NO_AMOUNTS, fromSuggestion: false } : null;
  return { ...values, ...cleared, food, dishId: null, overwrite: null };
}

/** The name of a food that has no suggestion, or of the library food to overwrite. */
export function withCustomName(
  values: EntryValues,
  food: string,
  overwriteId: string | null | undefined,
): EntryValues {
  const { pendingBarcode } = values;
  return {
    ...withFood(values, food),
    overwrite: overwriteId ? { id: overwriteId, nameKey: foodNameKey(food) } : null,
    barcode: barcodeAfter(values, pendingBarcode),
    barcodeFromCreate: pendingBarcode !== null,
    pendingBarcode: null,
  };
}

export function withSuggestion(values: EntryValues, suggestion: FoodSuggestion): EntryValues {
  const { last_weight: weight, dish_id: dishId = null, last_tag_id: tagId } = suggestion;
  const per100 = toPer100Values(suggestion);
  const { barcode, pendingBarcode } = values;
  const isKept = values.barcodeFromCreate && pendingBarcode === null && !dishId;
  const newBarcode = dishId ? null : (pendingBarcode ?? (isKept ? barcode : null));
  return {
    ...values,
    ...toMacroFields(per100),
    food: suggestion.food_name,
    weight: weight ? fieldText(weight) : values.weight,
    ...ANOTHER_FOOD,
    macroMode: "per100",
    scaleBase: null,
    tagId: (!values.isTagChosen && tagId) || values.tagId,
    dishId,
    fromSuggestion: true,
    source: { per100, pieceWeight: weight || null },
    barcode: barcodeAfter(values, newBarcode),
    barcodeFromCreate: isKept,
    pendingBarcode: null,
  };
}

/** Its pieces, and what was eaten or estimated, were those of the food before. */
const ANOTHER_FOOD = { pieces: "1", hasLabel: true };

/** A product that the user has confirmed. */
export function withReviewedFood(values: EntryValues, food: ReviewedFood): EntryValues {
  return {
    ...withProduct(values, food),
    food: food.name,
    weight: food.servingWeight ? fieldText(food.servingWeight) : values.weight,
    ...ANOTHER_FOOD,
    barcode: barcodeAfter(values, food.barcode ?? values.barcode),
    pendingBarcode: null,
  };
}

/** The newest values of the same product. */
export function withRefreshedFood(values: EntryValues, food: MappedFood): EntryValues {
  return { ...withProduct(values, food), food: food.name.trim() || values.food };
}

function withProduct(values: EntryValues, food: Totals): EntryValues {
  const { kcal, protein, fat, carbs, fiber } = food;
  const source = { per100: { kcal, protein, fat, carbs, fiber }, pieceWeight: null };
  const origin = { scaleBase: null, dishId: null, source };
  return { ...values, ...toMacroFields(food), ...origin, macroMode: "per100" };
}

/** The whole amount becomes one portion. */
export function withEstimate(
  values: EntryValues,
  estimate: AiEstimate,
  { keepsPendingBarcode }: { keepsPendingBarcode: boolean },
): EntryValues {
  const amounts = estimate.type === "food" ? estimate : estimate.totals;
  const weight = fieldText(amounts.grams);
  const fields = toMacroFields(amounts);
  const estimated: EntryValues = {
    ...values,
    ...fields,
    food: estimate.name,
    weight,
    macroMode: "portion",
    hasLabel: false,
    scaleBase: macroScaleBase(fields, weight, "portion"),
    pieces: "1",
    dishId: null,
    source: { per100: per100Of(amounts.grams, amounts), pieceWeight: null },
  };
  return keepsPendingBarcode ? estimated : withoutBarcode(estimated);
}

export function withCommittedBarcode(values: EntryValues): EntryValues {
  const { keepsBarcode, pendingBarcode } = values;
  if (keepsBarcode || pendingBarcode === null) return { ...values, pendingBarcode: null };
  return { ...values, barcode: pendingBarcode, barcodeFromCreate: true, pendingBarcode: null };
}

export function withoutBarcode(values: EntryValues): EntryValues {
  const barcode = barcodeAfter(values, null);
  return { ...values, barcode, barcodeFromCreate: false, pendingBarcode: null };
}

/** The code that the food has after a change that brings another one, or none. */
function barcodeAfter({ keepsBarcode, barcode }: EntryValues, other: string | null): string | null {
  return keepsBarcode ? barcode : other;
}

/** Brings back what a snapshot of the form holds of the food; the day stays. */
export function withSnapshot(values: EntryValues, snapshot: EntryValues): EntryValues {
  const { entryDate, dishId, fromSuggestion, overwrite, libraryMode } = values;
  return {
    ...snapshot,
    entryDate,
    dishId,
    fromSuggestion,
    overwrite,
    libraryMode,
    barcodeFromCreate: false,
    pendingBarcode: null,
  };
}

/** The keys stand in the order in which drafts are written. */
export function toDraftPayload(values: EntryValues): EntryDraftPayload {
  return {
    entryDate: values.entryDate,
    food: values.food,
    weight: values.weight,
    kcal: values.kcalPer100,
    protein: values.proteinPer100,
    fat: values.fatPer100,
    carbs: values.carbsPer100,
    fiber: values.fiberPer100,
    mode: values.macroMode,
    tagId: values.tagId,
    pieces: values.pieces,
    library: values.libraryMode,
    barcode: values.barcode,
    kcalFromImport: values.source !== null,
    followsWeight: values.scaleBase !== null,
    hasLabel: values.hasLabel,
    ...(values.source && { source: values.source }),
  };
}

export function withDraft(values: EntryValues, draft: EntryDraftPayload): EntryValues {
  const fields = toFoodFields(draft);
  // Older drafts tell neither: food whose energy was taken over counts as eaten or estimated.
  const hasLabel = draft.hasLabel ?? (values.hasLabel && !draft.kcalFromImport);
  const followsWeight = draft.followsWeight ?? !hasLabel;
  return {
    ...values,
    ...fields,
    entryDate: draft.entryDate,
    food: draft.food,
    hasLabel,
    scaleBase: followsWeight ? macroScaleBase(fields, draft.weight, draft.mode) : null,
    source: draft.source ?? null,
    tagId: draft.tagId,
    isTagChosen: values.isTagChosen || draft.tagId !== null,
    libraryMode: draft.library ?? values.libraryMode,
    barcode: barcodeAfter(values, draft.barcode),
    barcodeFromCreate: false,
  };
}

/** A changed code alone is no reason to keep a draft. */
export function isEdited(values: EntryValues, opened: EntryValues): boolean {
  const typed = (of: EntryValues) => {
    const { barcode, kcalFromImport, followsWeight, hasLabel, source, ...payload } =
      toDraftPayload(of);
    return JSON.stringify(payload);
  };
  return typed(values) !== typed(opened);
}

/** Whether the amounts are still those that the form was opened with, but for the weight. */
export function hasSameSource({ source }: EntryValues, opened: EntryValues): boolean {
  // A draft brings a copy.
  return source !== null && JSON.stringify(source) === JSON.stringify(opened.source);
}

/** What 100 g contain more or less of than when the form was opened. */
export function changedValues(values: EntryValues, opened: EntryValues): (keyof Totals)[] {
  // A switch of the mode rounds the amounts, and is no change.
  if (hasSameSource(values, opened)) return [];
  const [now, before] = [values, opened].map((of) => sourceOf(of)?.per100);
  if (!now || !before) return [...AMOUNTS];
  // The fields have two decimals, so that another weight rounds what a portion contains.
  const grams = values.macroMode === "portion" ? readAmount(values.weight) : 100;
  const rounding = 0.5 / grams + 1e-6;
  return AMOUNTS.filter((amount) => Math.abs(now[amount] - before[amount]) > rounding);
}
