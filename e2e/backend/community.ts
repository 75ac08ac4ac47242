import type { Cloud } from "./sync";

interface PoolFood {
  name_key: string;
  name: string;
  updated_at: string;
}

/**
 * The function that shares foods: gives those that the users who take part have saved since a time,
 * or all of them, to whoever takes part.
 */
export function answerCommunity(
  clouds: Iterable<Cloud>,
  takesPart: boolean,
  { since }: { since?: string | null },
): object {
  if (!takesPart) return { communityEnabled: false, community_foods: [] };
  const pool = new Map<string, PoolFood>();
  for (const cloud of clouds) {
    for (const food of foodsOf(cloud)) pool.set(food.name_key, food);
  }
  const community_foods = [...pool.values()].filter((food) => food.updated_at > (since ?? ""));
  return { communityEnabled: true, community_foods };
}

function foodsOf(cloud: Cloud): PoolFood[] {
  return [...cloud.tables.food_library.values()].flatMap(({ row, storedAt }) => {
    const food = JSON.parse(row.payload);
    if (row.deleted_at || food.source !== "user") return [];
    const name = food.name.trim();
    return {
      name_key: name.toLowerCase(),
      name,
      kcal_per_100: food.kcal_per_100,
      protein_per_100: food.protein_per_100,
      fat_per_100: food.fat_per_100,
      carbs_per_100: food.carbs_per_100,
      fiber_per_100: food.fiber_per_100,
      barcode: food.barcode,
      updated_at: storedAt,
    };
  });
}
