import { foodNameKey } from "@/records/foodNameKey";
import type { IngredientRow } from "@/records/ingredientRows";
import { toPer100Values } from "@/records/totals";
import type { DishDraftPayload, LogDishDraftPayload } from "./draftPayloads";
import type { DraftPreview, PreviewedDishLog, PreviewedEntry } from "./draftPreview";

const ENTRY_FIELDS = [
  "entryDate",
  "food",
  "tagId",
  "weight",
  "kcal",
  "protein",
  "fat",
  "carbs",
  "fiber",
  "mode",
  "pieces",
] as const;

const INGREDIENT_FIELDS = [
  "weight",
  "kcal",
  "protein",
  "fat",
  "carbs",
  "fiber",
  "pieces",
  "mode",
] as const;

export type DraftField = (typeof ENTRY_FIELDS)[number] | "name";

/** Values as they were typed; null for none. */
export interface DraftFieldChange {
  field: DraftField;
  before: string | null;
  after: string | null;
}

export interface DraftIngredientChange {
  kind: "added" | "removed" | "changed";
  name: string;
  weight: string;
  pieces: string;
  /** Only of a changed one. */
  changes: DraftFieldChange[];
}

export interface DraftDiff {
  fields: DraftFieldChange[];
  ingredients: DraftIngredientChange[];
  /** Names of ingredients that are left out of the log. */
  excluded: string[];
  hasChanges: boolean;
}

export function diffDraft(preview: DraftPreview): DraftDiff {
  if (preview.kind === "dish") return diffDishDraft(preview.saved, preview.draft);
  if (preview.kind === "log-dish") return diffLogDishDraft(preview.saved, preview.draft);
  return diffEntryDraft(preview.saved, preview.draft);
}

export function diffEntryDraft(saved: PreviewedEntry | null, draft: PreviewedEntry): DraftDiff {
  const before = saved ?? { mode: "per100", pieces: "1" };
  return toDiff({ fields: compare(ENTRY_FIELDS, before, draft) });
}

export function diffDishDraft(saved: DishDraftPayload | null, draft: DishDraftPayload): DraftDiff {
  const savedRows = byKey(saved?.ingredients ?? []);
  const draftRows = byKey(draft.ingredients);
  const changed = Array.from(draftRows, ([key, row]) => {
    const savedRow = savedRows.get(key);
    if (!savedRow) return toChange("added", row);
    return toChange("changed", row, compare(INGREDIENT_FIELDS, valuesOf(savedRow), valuesOf(row)));
  });
  const removed = Array.from(savedRows)
    .filter(([key]) => !draftRows.has(key))
    .map(([, row]) => toChange("removed", row));
  return toDiff({
    fields: compare(["name", "tagId"], saved ?? {}, draft),
    ingredients: [...changed.filter(isChange), ...removed],
  });
}

export function diffLogDishDraft(saved: PreviewedDishLog, draft: LogDishDraftPayload): DraftDiff {
  const isExcluded = ({ id }: { id: string }) => draft.excludedIds.includes(id);
  const reweighed = saved.ingredients
    .filter((ingredient) => !isExcluded(ingredient))
    .map(({ id, name, weight: savedWeight }) => {
      const weight = draft.weights[id] ?? savedWeight;
      const changes = compare(["weight"], { weight: savedWeight }, { weight });
      return toChange("changed", { food_name: name, weight, pieces: "1" }, changes);
    });
  return toDiff({
    fields: draft.logDate
      ? compare(["entryDate"], { entryDate: saved.logDate }, { entryDate: draft.logDate })
      : [],
    ingredients: reweighed.filter(isChange),
    excluded: saved.ingredients.filter(isExcluded).map(({ name }) => name),
  });
}

function toDiff({
  fields,
  ingredients = [],
  excluded = [],
}: Partial<DraftDiff> & Pick<DraftDiff, "fields">): DraftDiff {
  const hasChanges = fields.length + ingredients.length + excluded.length > 0;
  return { fields, ingredients, excluded, hasChanges };
}

type Values = Partial<Record<DraftField, string | null>>;

function compare(fields: readonly DraftField[], before: Values, after: Values): DraftFieldChange[] {
  return fields
    .map((field) => ({ field, before: before[field] ?? null, after: after[field] ?? null }))
    .filter((change) => !isSame(change.before ?? "", change.after ?? ""));
}

/** "12" and "12,0" are the same, an empty text and "0" are not. */
function isSame(before: string, after: string): boolean {
  const [first, second] = [before.trim(), after.trim()];
  if (first === second) return true;
  if (first === "" || second === "") return false;
  const [a, b] = [first, second].map((text) => Number(text.replace(",", ".")));
  return Number.isFinite(a) && a === b;
}

/** Rows belong together by name: the second "Rice" of one list to the second one of the other. */
function byKey(rows: readonly IngredientRow[]): Map<string, IngredientRow> {
  const keyed = new Map<string, IngredientRow>();
  const counts = new Map<string, number>();
  for (const row of rows) {
    const name = foodNameKey(row.food_name);
    const count = counts.get(name) ?? 0;
    counts.set(name, count + 1);
    keyed.set(`${name}#${count}`, row);
  }
  return keyed;
}

function valuesOf(row: IngredientRow): Values {
  return {
    weight: row.weight,
    ...toPer100Values(row),
    pieces: row.pieces,
    mode: row.macroMode,
  };
}

function toChange(
  kind: DraftIngredientChange["kind"],
  { food_name, weight, pieces }: Pick<IngredientRow, "food_name" | "weight" | "pieces">,
  changes: DraftFieldChange[] = [],
): DraftIngredientChange {
  return { kind, name: food_name, weight, pieces, changes };
}

function isChange({ kind, changes }: DraftIngredientChange): boolean {
  return kind !== "changed" || changes.length > 0;
}
