import { insertFoodLibraryRow } from "@/db/rows/insertRows";
import { softDelete } from "@/db/rows/softDelete";
import { updateRow } from "@/db/rows/updateRow";
import type { Database, RunResult } from "@/platform/database/database.types";
import { foodNameKey } from "@/records/foodNameKey";
import type { FoodLibraryRow } from "@/records/rows.types";
import { mapPer100Columns, type Per100Columns } from "@/records/totals";
import { normalizeBarcode } from "@/values/barcodes";
import { nowIso } from "@/values/dates";
import { newId } from "@/values/newId";
import { anyCase } from "./anyCase";

export interface FoodLibraryInput extends Per100Columns {
  name: string;
  /** As typed or scanned. */
  barcode?: string | null;
  serving_weight?: number | null;
}

interface ScannedFood extends Per100Columns {
  name: string;
  barcode: string | null;
  servingWeight?: number | null;
}

/** The user's own foods and scans: the others are every phone's, and are not synced. */
export const IS_OWN_FOOD = "source NOT IN ('seed', 'community')";

const HAS_BARCODE = "deleted_at IS NULL AND barcode = ?";

/** By name: the foods of one source, or all but the scans; or only the first ones of them. */
export function getFoodLibrary(
  db: Database,
  source?: FoodLibraryRow["source"],
  limit = NO_LIMIT,
): Promise<FoodLibraryRow[]> {
  return db.all(
    `SELECT * FROM food_library WHERE deleted_at IS NULL AND source ${source ? "=" : "<>"} ?
     ORDER BY name COLLATE NOCASE LIMIT ?`,
    [source ?? "scan", limit],
  );
}

const NO_LIMIT = -1;

export function getFoodLibraryItem(db: Database, id: string): Promise<FoodLibraryRow | null> {
  return db.first("SELECT * FROM food_library WHERE id = ? AND deleted_at IS NULL", [id]);
}

export function getFoodLibraryItemsByName(db: Database, name: string): Promise<FoodLibraryRow[]> {
  return getFoodsByNames(db, [name]);
}

/**
 * The foods with one of the names, in whatever case: the user's own before those that came with the
 * app, and the oldest first. A scan is remembered for its code alone and never found by name.
 */
export function getFoodsByNames(db: Database, names: readonly string[]): Promise<FoodLibraryRow[]> {
  const wanted = new Set(names.map(foodNameKey));
  return db.all(
    // The length spares most comparisons.
    `WITH wanted AS MATERIALIZED
       (SELECT length(value ->> 0) AS size, value ->> 1 AS pattern FROM json_each(?))
     SELECT food_library.* FROM food_library
     JOIN wanted ON size = length(name) AND name GLOB pattern
     WHERE deleted_at IS NULL AND source <> 'scan'
     ORDER BY ${IS_OWN_FOOD} DESC, created_at, id`,
    [JSON.stringify([...wanted].map((name) => [name, anyCase(name)]))],
  );
}

/** The foods that entries of that name were logged from, whatever they are called now. */
export function getFoodsLoggedAs(db: Database, name: string): Promise<FoodLibraryRow[]> {
  return db.all(
    `SELECT * FROM food_library WHERE deleted_at IS NULL AND id IN
       (SELECT food_id FROM entries
         WHERE entry_type = 'food' AND food_name = ? AND deleted_at IS NULL)`,
    [name.trim()],
  );
}

/** The user's own food before a scan, and that before one of the community. */
export async function getFoodLibraryItemByBarcode(
  db: Database,
  barcode: string,
): Promise<FoodLibraryRow | null> {
  const code = normalizeBarcode(barcode);
  if (!code) return null;
  return db.first(
    `SELECT * FROM food_library WHERE ${HAS_BARCODE}
     ORDER BY CASE source WHEN 'user' THEN 0 WHEN 'scan' THEN 1 WHEN 'community' THEN 2 ELSE 3 END,
       created_at, id`,
    [code],
  );
}

/** The oldest other food of the user's own with the code, else a scan. */
export async function getOtherFoodLibraryItemByBarcode(
  db: Database,
  barcode: string,
  excludedId: string,
): Promise<FoodLibraryRow | null> {
  const code = normalizeBarcode(barcode);
  if (!code) return null;
  return db.first(
    `SELECT * FROM food_library
     WHERE ${HAS_BARCODE} AND id <> ? AND ${IS_OWN_FOOD}
     ORDER BY source = 'scan', created_at, id`,
    [code, excludedId],
  );
}

/** By `foodNameKey`; a name without a code is left out. */
export async function getFoodBarcodesByName(
  db: Database,
  names: readonly string[],
): Promise<Map<string, string>> {
  const barcodes = new Map<string, string>();
  for (const food of await getFoodsByNames(db, names)) {
    const name = foodNameKey(food.name);
    const barcode = food.barcode?.trim();
    if (barcode && !barcodes.has(name)) barcodes.set(name, barcode);
  }
  return barcodes;
}

export function getDeletedFoodLibrary(db: Database): Promise<FoodLibraryRow[]> {
  return db.all(`SELECT * FROM food_library WHERE deleted_at IS NOT NULL AND ${IS_OWN_FOOD}`);
}

/** The user's own foods whose code another one, or a scan, has too. */
export async function getDuplicateBarcodeRowIds(db: Database): Promise<string[]> {
  const rows = await db.all<{ id: string }>(
    `SELECT id FROM food_library AS food
     WHERE deleted_at IS NULL AND barcode <> '' AND ${IS_OWN_FOOD} AND source <> 'scan'
       AND EXISTS (SELECT 1 FROM food_library AS other
         WHERE other.barcode = food.barcode AND other.id <> food.id AND other.deleted_at IS NULL
           AND ${IS_OWN_FOOD})
     ORDER BY created_at, id`,
  );
  return rows.map(({ id }) => id);
}

export async function countDuplicateBarcodeGroups(db: Database): Promise<number> {
  const groups = await db.all(
    `SELECT barcode FROM food_library
     WHERE deleted_at IS NULL AND barcode <> '' AND ${IS_OWN_FOOD}
     GROUP BY barcode HAVING count(*) > 1 AND max(source <> 'scan')`,
  );
  return groups.length;
}

/**
 * Saves a food under its code, else under its name, and gives the id of its row; null without a
 * name. The row to overwrite counts only if it has the name.
 */
export async function upsertFoodLibraryItem(
  db: Database,
  food: FoodLibraryInput,
  overwriteId: string | null = null,
): Promise<string | null> {
  const name = food.name.trim();
  if (!name) return null;
  const barcode = normalizeBarcode(food.barcode ?? "");
  const values = valuesOf(food);

  return db.transaction(async (tx) => {
    const holder = barcode && (await getFoodLibraryItemByBarcode(tx, barcode));
    if (holder) {
      const serving_weight = food.serving_weight ?? undefined;
      const changes = { ...values, name, serving_weight, source: "user" } as const;
      await updateRow(tx, "food_library", holder.id, changes);
      return holder.id;
    }

    const namesakes = await getFoodLibraryItemsByName(tx, name);
    const namesake = namesakes.find(({ id }) => id === overwriteId) ?? namesakes[0];
    // One with another code is another product.
    if (namesake && !(barcode && namesake.barcode)) {
      const newCode = barcode ? ({ barcode, source: "user" } as const) : {};
      await updateRow(tx, "food_library", namesake.id, { ...values, ...newCode });
      return namesake.id;
    }

    const id = newId();
    await insertFoodLibraryRow(tx, {
      ...values,
      id,
      name,
      barcode,
      serving_weight: food.serving_weight,
      source: "user",
      created_at: nowIso(),
    });
    return id;
  });
}

/** Gives the code to the food of that name that has none, unless a food has the code already. */
export function fillMissingFoodBarcode(db: Database, name: string, barcode: string): Promise<void> {
  return db.transaction(async (tx) => {
    const code = normalizeBarcode(barcode);
    if (!code || (await getFoodLibraryItemByBarcode(tx, code))) return;
    const namesakes = await getFoodLibraryItemsByName(tx, name);
    const [food, ...others] = namesakes.filter((namesake) => namesake.barcode === null);
    // Nobody knows which of several it belongs to.
    if (!food || others.length > 0) return;
    await updateRow(tx, "food_library", food.id, { barcode: code, source: "user" });
  });
}

/** Remembers a product that was found by its code, unless a food has the code already. */
export async function saveScannedFood(db: Database, product: ScannedFood): Promise<void> {
  const name = product.name.trim();
  const barcode = normalizeBarcode(product.barcode ?? "");
  if (!name || !barcode) return;
  await db.transaction(async (tx) => {
    if (await getFoodLibraryItemByBarcode(tx, barcode)) return;
    await insertFoodLibraryRow(tx, {
      ...valuesOf(product),
      id: newId(),
      name,
      barcode,
      serving_weight: product.servingWeight,
      source: "scan",
      created_at: nowIso(),
    });
  });
}

/** Makes the food the user's own. Without a barcode argument its code stays; null removes it. */
export function updateFoodLibraryItem(
  db: Database,
  id: string,
  food: Per100Columns & { name: string },
  barcode?: string | null,
): Promise<RunResult> {
  return updateRow(db, "food_library", id, {
    ...valuesOf(food),
    name: food.name.trim(),
    barcode: barcode === undefined ? undefined : normalizeBarcode(barcode ?? ""),
    source: "user",
  });
}

export function deleteFoodLibraryItem(db: Database, id: string): Promise<RunResult> {
  return softDelete(db, "food_library", "id = ?", [id]);
}

/** For when a food of the user's own gets the code, under which it is found from then on. */
export function deleteScans(db: Database, barcode: string): Promise<RunResult> {
  return softDelete(db, "food_library", `${HAS_BARCODE} AND source = 'scan'`, [
    normalizeBarcode(barcode),
  ]);
}

function valuesOf(food: Per100Columns): Per100Columns {
  return mapPer100Columns((value) => food[value]);
}
