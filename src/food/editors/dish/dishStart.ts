import { getDishWithIngredients } from "@/db/tables/dishes";
import { getDraftById } from "@/db/tables/drafts";
import { type DishDraftPayload, parseDishDraftPayload } from "@/food/drafts/draftPayloads";
import { parseFromEntriesParam } from "@/food/ingredients/parseFromEntriesParam";
import type { Database } from "@/platform/database/database.types";
import { dishIngredientsToRows } from "@/records/ingredientRows";
import type { FormDraftRow } from "@/records/rows.types";

/** The query of the dish editor. */
export type AddDishRouteParams = Partial<
  Record<
    | "id"
    /** JSON of `FromEntriesRow`s: the ingredients of a new dish, or further ones of a stored dish. */
    | "fromEntries"
    /** These two count only for a new dish with ingredients. */
    | "tag"
    | "name"
    /** The next two hold for any text; only the header wants "1". */
    | "fromSimulation"
    | "fromPaste"
    /** A draft of a new dish. */
    | "draftId",
    string
  >
>;

/** What the dish editor opens with. */
export interface DishStart {
  values: DishDraftPayload;
  /** What "Restore" brings back; null when the form began empty. */
  original: DishDraftPayload | null;
  /** The edited dish as it is stored. */
  savedDish: DishDraftPayload | null;
  /** The draft that the form goes on writing. */
  draft: FormDraftRow | null;
}

export const EMPTY_DISH: DishDraftPayload = { name: "", tagId: null, ingredients: [] };

/** Null when the dish is gone. */
export async function readDishStart(
  db: Database,
  params: AddDishRouteParams,
): Promise<DishStart | null> {
  if (params.id) return readStoredDish(db, params.id, params);
  const start = newDishStart(params);
  const draft = params.draftId ? await getDraftById(db, params.draftId) : null;
  const values = draft && parseDishDraftPayload(draft.payload);
  return values ? { ...start, values, draft } : start;
}

/** Without its draft. */
export function newDishStart({ fromEntries, tag, name }: AddDishRouteParams): DishStart {
  const ingredients = parseFromEntriesParam(fromEntries ?? "");
  const original = ingredients && { name: name ?? "", tagId: tag || null, ingredients };
  return { values: original ?? EMPTY_DISH, original, savedDish: null, draft: null };
}

async function readStoredDish(
  db: Database,
  id: string,
  { fromEntries }: AddDishRouteParams,
): Promise<DishStart | null> {
  const dish = await getDishWithIngredients(db, id);
  if (!dish) return null;
  const savedDish = {
    name: dish.name,
    tagId: dish.default_tag_id,
    ingredients: dishIngredientsToRows(dish.ingredients),
  };
  const added = parseFromEntriesParam(fromEntries ?? "") ?? [];
  const values = { ...savedDish, ingredients: [...savedDish.ingredients, ...added] };
  return { values, original: values, savedDish, draft: null };
}
