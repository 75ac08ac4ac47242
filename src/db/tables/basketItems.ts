import { insertBasketItemRow, insertBasketItemRows } from "@/db/rows/insertRows";
import { updateRow } from "@/db/rows/updateRow";
import type { Database, RunResult } from "@/platform/database/database.types";
import type { BasketItemRow } from "@/records/rows.types";
import { scaleTotals, toTotals, toTotalsColumns } from "@/records/totals";
import { type DishSummary, getDishes } from "./dishes";

type BasketType = BasketItemRow["basket_type"];

/** An item of the simulation basket. */
export interface BasketItem
  extends Omit<BasketItemRow, "basket_type" | "basket_name" | "created_at" | "active"> {
  /** Whether it counts in the basket's totals. */
  active: boolean;
}

export function getBasketItems(db: Database, basketType: BasketType): Promise<BasketItemRow[]> {
  return db.all("SELECT * FROM basket_items WHERE basket_type = ? ORDER BY created_at, rowid", [
    basketType,
  ]);
}

/** The simulated items; one that stands for a dish has the dish's present name and amounts. */
export async function getResolvedBasketItems(db: Database): Promise<BasketItem[]> {
  const rows = await getBasketItems(db, "simulation");
  const items = rows.map((row) => ({ ...row, active: row.active !== 0 }));
  if (items.every((item) => item.dish_id === null)) return items;
  const dishes = new Map((await getDishes(db)).map((dish) => [dish.id, dish]));
  return items.map((item) => {
    if (item.dish_id === null) return item;
    const dish = dishes.get(item.dish_id);
    return dish ? withDish(item, dish) : { ...item, dish_id: null, dish_fraction: null };
  });
}

function withDish(item: BasketItem, dish: DishSummary): BasketItem {
  // A dish whose ingredients are gone has no amounts to show.
  if (dish.ingredientCount === 0) return item;
  const fraction = item.dish_fraction ?? 1;
  return {
    ...item,
    food_name: dish.name,
    quantity: dish.weight * fraction,
    ...toTotalsColumns(scaleTotals(toTotals(dish), fraction)),
  };
}

export function insertBasketItem(db: Database, item: BasketItem): Promise<RunResult> {
  const row = { ...item, basket_type: "simulation", active: Number(item.active) } as const;
  return insertBasketItemRow(db, row);
}

export function setBasketItemActive(db: Database, id: string, active: boolean): Promise<RunResult> {
  return updateRow(db, "basket_items", id, { active: Number(active) });
}

export function updateBasketItem(
  db: Database,
  id: string,
  values: Partial<Omit<BasketItem, "id" | "active">>,
): Promise<RunResult> {
  return updateRow(db, "basket_items", id, values);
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
