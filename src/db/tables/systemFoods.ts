import type { Database } from "@/platform/database/database.types";
import { foodNameKey } from "@/records/foodNameKey";
import type { SystemFood } from "@/records/systemFood.types";
import { toPer100Columns } from "@/records/totals";
import { nowIso } from "@/values/dates";
import { type ListedFood, refreshListedFoods } from "./refreshListedFoods";

export async function hasAnySystemFood(db: Database): Promise<boolean> {
  return (await db.first("SELECT 1 FROM food_library WHERE source = 'seed'")) !== null;
}

/**
 * Brings the built-in foods in line with the list, under their names in the language. A food of the
 * user's own takes the place of a built-in one of the same name.
 */
export function refreshSystemFoods(
  db: Database,
  foods: readonly SystemFood[],
  language: "en" | "pl",
): Promise<void> {
  return db.transaction(async (tx) => {
    const own = await tx.all<{ name: string }>(
      "SELECT name FROM food_library WHERE source = 'user' AND deleted_at IS NULL",
    );
    const ownNames = new Set(own.map(({ name }) => foodNameKey(name)));
    const now = nowIso();
    const listed = new Map<string, ListedFood>();
    for (const food of foods) {
      const name = (food[language] || food.en).trim();
      const id = `seed:${systemFoodKey(food)}`;
      if (name && !listed.has(id)) listed.set(id, toListedFood(food, id, name, now));
    }
    const wanted = [...listed.values()].filter(({ name }) => !ownNames.has(foodNameKey(name)));

    await refreshListedFoods(tx, "seed", wanted);
    // What the user deleted is remembered as long as it is in the list, or it would come back.
    await tx.run(
      `DELETE FROM food_library
       WHERE source = 'seed' AND id NOT IN (SELECT value FROM json_each(?))
         AND (deleted_at IS NULL OR id NOT IN (SELECT value FROM json_each(?)))`,
      [JSON.stringify(wanted.map(({ id }) => id)), JSON.stringify([...listed.keys()])],
    );
  });
}

/** The English name identifies a food in every language. */
function systemFoodKey(food: SystemFood): string {
  return foodNameKey(food.en).replace(/\s+/g, " ");
}

function toListedFood(food: SystemFood, id: string, name: string, updated_at: string): ListedFood {
  return {
    id,
    name,
    ...toPer100Columns(food),
    barcode: null,
    updated_at,
  };
}
