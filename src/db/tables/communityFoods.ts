import type { Database } from "@/platform/database/database.types";
import type { CommunityFood } from "@/records/communityFood.types";
import { foodNameKey } from "@/records/foodNameKey";
import { mapPer100Columns } from "@/records/totals";
import { isValidGtin, normalizeBarcode } from "@/values/barcodes";
import { nowIso } from "@/values/dates";
import { isFiniteNumber } from "@/values/numbers";
import { type ListedFood, refreshListedFoods } from "./refreshListedFoods";

export async function hasAnyCommunityFood(db: Database): Promise<boolean> {
  return (await db.first("SELECT 1 FROM food_library WHERE source = 'community'")) !== null;
}

/** What else the app reads and writes need not wait for the whole pool. */
const FOODS_PER_TRANSACTION = 500;

/** Adds and renews foods, except those whose name or code a food of the user's own has. */
export async function insertCommunityFoods(
  db: Database,
  foods: readonly CommunityFood[],
): Promise<void> {
  const now = nowIso();
  const named = foods.map((food) => toListedFood(food, now)).filter(({ name }) => name);
  for (let start = 0; start < named.length; start += FOODS_PER_TRANSACTION) {
    const some = named.slice(start, start + FOODS_PER_TRANSACTION);
    await db.transaction((tx) => addAndRenew(tx, some));
  }
}

async function addAndRenew(tx: Database, foods: ListedFood[]): Promise<void> {
  const wanted = await withoutOwnFoods(tx, foods);
  // Of several with one key, the last one counts.
  const listed = [...new Map(wanted.map((food) => [food.id, food])).values()];
  await refreshListedFoods(tx, "community", listed);
}

function toListedFood(food: CommunityFood, now: string): ListedFood {
  const barcode = normalizeBarcode(food.barcode ?? "");
  return {
    id: `community:${food.name_key}`,
    name: food.name.trim(),
    ...mapPer100Columns((value) => numberOr0(food[value])),
    barcode: barcode && isValidGtin(barcode) ? barcode : null,
    updated_at: food.updated_at ?? now,
  };
}

function numberOr0(value: number): number {
  return isFiniteNumber(value) ? value : 0;
}

async function withoutOwnFoods(tx: Database, foods: ListedFood[]): Promise<ListedFood[]> {
  const own = await tx.all<{ name: string; barcode: string | null }>(
    "SELECT name, barcode FROM food_library WHERE source = 'user' AND deleted_at IS NULL",
  );
  const names = new Set(own.map(({ name }) => foodNameKey(name)));
  const barcodes = new Set(own.map(({ barcode }) => barcode));
  return foods.filter(
    ({ name, barcode }) =>
      !names.has(foodNameKey(name)) && (barcode === null || !barcodes.has(barcode)),
  );
}

/** Takes the keys of the whole pool and removes the foods that are no longer in it. */
export async function pruneCommunityFoods(db: Database, keys: readonly string[]): Promise<void> {
  await db.run(
    `DELETE FROM food_library WHERE source = 'community' AND deleted_at IS NULL
       AND id NOT IN (SELECT 'community:' || value FROM json_each(?))`,
    [JSON.stringify(keys)],
  );
}

/** Removes them all, even those that the user deleted. */
export async function purgeCommunityFoods(db: Database): Promise<void> {
  await db.run("DELETE FROM food_library WHERE source = 'community'");
}
