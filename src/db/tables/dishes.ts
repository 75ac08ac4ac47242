import { insertDishIngredientRows, insertDishRow } from "@/db/rows/insertRows";
import type { ConflictMode } from "@/db/rows/rowWriters";
import { softDelete } from "@/db/rows/softDelete";
import { updateRow } from "@/db/rows/updateRow";
import type { Database, RunResult } from "@/platform/database/database.types";
import type { DishIngredientPayload } from "@/records/ingredientRows";
import type { DishIngredientRow, DishTableRow } from "@/records/rows.types";
import { PER_100_COLUMNS, TOTALS_COLUMNS, type TotalsColumns } from "@/records/totals";
import { nowIso } from "@/values/dates";
import { newId } from "@/values/newId";
import { discardDraftsForTarget, discardEditDrafts } from "./drafts";

type Dish = Pick<DishTableRow, "id" | "name" | "created_at" | "default_tag_id">;

/** With the sums of its ingredients, not rounded. */
export interface DishSummary extends Dish, TotalsColumns {
  /** Grams. */
  weight: number;
  ingredientCount: number;
}

/** The newest first. */
export function getDishes(db: Database): Promise<DishSummary[]> {
  const sums = TOTALS_COLUMNS.map(
    (column, n) => `total(weight * ${PER_100_COLUMNS[n]} / 100) AS ${column}`,
  );
  return db.all(
    `SELECT dishes.id, name, created_at, default_tag_id, total(weight) AS weight,
       ${sums.join(", ")}, count(ingredients.id) AS ingredientCount
     FROM dishes LEFT JOIN dish_ingredients AS ingredients
       ON ingredients.dish_id = dishes.id AND ingredients.deleted_at IS NULL
     WHERE dishes.deleted_at IS NULL
     GROUP BY dishes.id ORDER BY created_at DESC, dishes.rowid DESC`,
  );
}

const INGREDIENT_COLUMNS = [
  "id",
  "dish_id",
  "food_name",
  "weight",
  ...PER_100_COLUMNS,
  "macro_mode",
  "pieces",
] as const satisfies (keyof DishIngredientRow)[];

export type DishIngredient = Pick<DishIngredientRow, (typeof INGREDIENT_COLUMNS)[number]>;

export interface DishWithIngredients extends Dish {
  ingredients: DishIngredient[];
}

export async function getDishWithIngredients(
  db: Database,
  dishId: string,
): Promise<DishWithIngredients | null> {
  // Asked together, so that no change of the dish comes between them.
  const [dish, ingredients] = await Promise.all([
    db.first<Dish>(
      `SELECT id, name, created_at, default_tag_id FROM dishes
       WHERE id = ? AND deleted_at IS NULL`,
      [dishId],
    ),
    getIngredients(db, dishId),
  ]);
  return dish && { ...dish, ingredients };
}

function getIngredients(db: Database, dishId: string): Promise<DishIngredient[]> {
  return db.all(
    `SELECT ${INGREDIENT_COLUMNS.join(", ")} FROM dish_ingredients
     WHERE dish_id = ? AND deleted_at IS NULL ORDER BY sort_order`,
    [dishId],
  );
}

export async function dishExists(db: Database, dishId: string): Promise<boolean> {
  const found = await db.first("SELECT 1 FROM dishes WHERE id = ? AND deleted_at IS NULL", [
    dishId,
  ]);
  return found !== null;
}

export function getDishIngredientNames(
  db: Database,
): Promise<Pick<DishIngredientRow, "dish_id" | "food_name">[]> {
  return db.all("SELECT dish_id, food_name FROM dish_ingredients WHERE deleted_at IS NULL");
}

export function getDeletedDishes(db: Database): Promise<DishTableRow[]> {
  return db.all("SELECT * FROM dishes WHERE deleted_at IS NOT NULL");
}

export function getDeletedDishIngredients(db: Database): Promise<DishIngredientRow[]> {
  return db.all("SELECT * FROM dish_ingredients WHERE deleted_at IS NOT NULL");
}

type DishOptions = Partial<Pick<DishTableRow, "default_tag_id">>;

export function insertDish(
  db: Database,
  id: string,
  name: string,
  ingredients: readonly DishIngredientPayload[],
  { default_tag_id = null }: DishOptions = {},
): Promise<void> {
  const now = nowIso();
  return db.transaction(async (tx) => {
    const dish = { id, name, default_tag_id };
    await insertDishRow(tx, { ...dish, created_at: now, updated_at: now });
    await insertIngredients(tx, id, ingredients, now);
  });
}

/**
 * Replaces all ingredients. A dish that was deleted in the meantime comes back. Drafts of logging the
 * dish go with the old ingredients: their weights would land on others, which take the old ids.
 */
export function updateDish(
  db: Database,
  id: string,
  name: string,
  ingredients: readonly DishIngredientPayload[],
  { default_tag_id = null }: DishOptions = {},
): Promise<RunResult> {
  const now = nowIso();
  return db.transaction(async (tx) => {
    const oldIngredients = await getIngredients(tx, id);
    const changes = { name, default_tag_id, updated_at: now, deleted_at: null };
    const result = await updateRow(tx, "dishes", id, changes);
    await softDelete(tx, "dish_ingredients", "dish_id = ?", [id], now);
    // The places of the new list take the rows of the old one; those left over stay deleted.
    await insertIngredients(tx, id, ingredients, now, "replace");
    if (listWeights(ingredients) !== listWeights(oldIngredients)) {
      await discardDraftsForTarget(tx, ["log-dish"], id);
    }
    return result;
  });
}

function listWeights(ingredients: readonly Pick<DishIngredient, "food_name" | "weight">[]): string {
  return JSON.stringify(ingredients.map(({ food_name, weight }) => [food_name, weight]));
}

/**
 * Takes the weights in grams by the ids of the ingredients. An ingredient with a new weight loses
 * its number of pieces. The result counts the ingredients that changed.
 */
export function updateDishIngredientWeights(
  db: Database,
  dishId: string,
  weights: Readonly<Record<string, number>>,
): Promise<RunResult> {
  const now = nowIso();
  return db.transaction(async (tx) => {
    const { changes } = await tx.run(
      `UPDATE dish_ingredients SET weight = new.value, pieces = NULL, updated_at = ?
       FROM json_each(?) AS new
       WHERE dish_ingredients.id = new.key AND dish_id = ? AND weight <> new.value
         AND deleted_at IS NULL`,
      [now, JSON.stringify(weights), dishId],
    );
    if (changes > 0) await updateRow(tx, "dishes", dishId, { updated_at: now });
    return { changes };
  });
}

const DRAFT_KINDS = ["dish", "log-dish"] as const;

export function deleteDish(db: Database, dishId: string): Promise<RunResult> {
  const now = nowIso();
  return db.transaction(async (tx) => {
    const result = await softDelete(tx, "dishes", "id = ? AND deleted_at IS NULL", [dishId], now);
    await softDelete(tx, "dish_ingredients", "dish_id = ? AND deleted_at IS NULL", [dishId], now);
    await discardDraftsForTarget(tx, DRAFT_KINDS, dishId);
    return result;
  });
}

/** Drafts of new dishes stay. */
export function deleteAllDishes(db: Database): Promise<RunResult> {
  const now = nowIso();
  return db.transaction(async (tx) => {
    const result = await softDelete(tx, "dishes", "deleted_at IS NULL", [], now);
    await softDelete(tx, "dish_ingredients", "deleted_at IS NULL", [], now);
    await discardEditDrafts(tx, DRAFT_KINDS);
    return result;
  });
}

/** Gives the id of the copy, or null when there is no such dish. */
export function duplicateDish(
  db: Database,
  dishId: string,
  newName: string,
): Promise<string | null> {
  return db.transaction(async (tx) => {
    const dish = await getDishWithIngredients(tx, dishId);
    if (!dish) return null;
    const id = newId();
    const { ingredients, default_tag_id } = dish;
    await insertDish(tx, id, newName, ingredients, { default_tag_id });
    return id;
  });
}

function insertIngredients(
  tx: Database,
  dish_id: string,
  ingredients: readonly DishIngredientPayload[],
  now: string,
  onConflict?: ConflictMode,
): Promise<void> {
  const rows = ingredients.map((ingredient, n) => ({
    ...ingredient,
    id: `${dish_id}-ing-${n}`,
    dish_id,
    sort_order: n,
    updated_at: now,
  }));
  return insertDishIngredientRows(tx, rows, { onConflict });
}
