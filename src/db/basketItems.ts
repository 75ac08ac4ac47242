import type { Database, RunResult } from "@/platform/database/database.types";
import { type DishSummary, getDishes } from "./dishes";
import { insertBasketItemRow, insertBasketItemRows } from "./insertRows";
import type { BasketItemRow, MacroMode } from "./rows.types";
import { updateRow } from "./updateRow";

type BasketType = BasketItemRow["basket_type"];

export function getBasketItems(db: Database, basketType: BasketType): Promise<BasketItemRow[]> {
  return db.all("SELECT * FROM basket_items WHERE basket_type = ? ORDER BY created_at, rowid", [
    basketType,
  ]);
}

/** The simulated items; one that stands for a dish has the dish's present name and amounts. */
export async function getResolvedBasketItems(db: Database): Promise<BasketItemRow[]> {
  const items = await getBasketItems(db, "simulation");
  if (items.every((item) => item.dish_id === null)) return items;
  const dishes = new Map((await getDishes(db)).map((dish) => [dish.id, dish]));
  return items.map((item) => {
    if (item.dish_id === null) return item;
    const dish = dishes.get(item.dish_id);
    return dish ? withDish(item, dish) : { ...item, dish_id: null, dish_fraction: null };
  });
}

function withDish(item: BasketItemRow, dish: DishSummary): BasketItemRow {
  // A dish whose ingredients are gone has no amounts to show.
  if (dish.ingredientCount === 0) return item;
  const fraction = item.dish_fraction ?? 1;
  return {
    ...item,
    food_name: dish.name,
    quantity: dish.weight * fraction,
    kcal: dish.kcal * fraction,
    protein_g: dish.protein_g * fraction,
    fat_g: dish.fat_g * fraction,
    carbs_g: dish.carbs_g * fraction,
    fiber_g: dish.fiber_g * fraction,
  };
}

export function insertBasketItem(
  db: Database,
  id: string,
  basket_type: BasketType,
  source_entry_id: string | null,
  food_name: string,
  quantity: number,
  kcal: number,
  protein_g: number,
  fat_g: number,
  carbs_g: number,
  fiber_g = 0,
  tag_id: string | null = null,
  active = 1,
  pieces: number | null = null,
  macro_mode: MacroMode = "per100",
  basket_name: string | null = null,
  dish_id: string | null = null,
  dish_fraction: number | null = null,
): Promise<RunResult> {
  return insertBasketItemRow(db, {
    id,
    basket_type,
    source_entry_id,
    food_name,
    quantity,
    kcal,
    protein_g,
    fat_g,
    carbs_g,
    fiber_g,
    tag_id,
    active,
    pieces,
    macro_mode,
    basket_name,
    dish_id,
    dish_fraction,
  });
}

export function setBasketItemActive(db: Database, id: string, active: boolean): Promise<RunResult> {
  return updateRow(db, "basket_items", id, { active: Number(active) });
}

/** An item keeps its link to a dish. */
export function updateBasketItem(
  db: Database,
  id: string,
  food_name: string,
  quantity: number,
  kcal: number,
  protein_g: number,
  fat_g: number,
  carbs_g: number,
  fiber_g = 0,
  tag_id: string | null = null,
  pieces: number | null = null,
  macro_mode: MacroMode = "per100",
): Promise<RunResult> {
  const amounts = { quantity, kcal, protein_g, fat_g, carbs_g, fiber_g };
  return updateRow(db, "basket_items", id, { food_name, ...amounts, tag_id, pieces, macro_mode });
}

export function deleteBasketItem(db: Database, id: string): Promise<RunResult> {
  return db.run("DELETE FROM basket_items WHERE id = ?", [id]);
}

export function clearBasketItems(db: Database, basketType: BasketType): Promise<RunResult> {
  return db.run("DELETE FROM basket_items WHERE basket_type = ?", [basketType]);
}

export function replaceBasketItems(
  db: Database,
  basketType: BasketType,
  items: Parameters<typeof insertBasketItemRows>[1] = [],
): Promise<void> {
  return db.transaction(async (tx) => {
    await clearBasketItems(tx, basketType);
    await insertBasketItemRows(tx, items);
  });
}
