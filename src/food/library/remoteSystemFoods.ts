import { files } from "@/platform/files/files";
import { logFailure } from "@/platform/logFailure";
import type { SystemFood } from "@/records/systemFood.types";
import { isAmount } from "@/values/numbers";
import { isObject } from "@/values/parseObject";

const CACHE_PATH = "system-foods-cache/system-foods.json";
const MAX_REMOTE_FOODS = 5000;
const MAX_NAME_LENGTH = 80;

/** The downloaded list of built-in foods; null without a sound one. */
export async function readCachedSystemFoods(): Promise<readonly SystemFood[] | null> {
  try {
    const text = await files.readText("documents", CACHE_PATH);
    return text === null ? null : validateSystemFoods(JSON.parse(text));
  } catch (error) {
    logFailure("Reading the downloaded foods")(error);
    return null;
  }
}

export async function writeCachedSystemFoods(foods: readonly SystemFood[]): Promise<void> {
  await files.writeText("documents", CACHE_PATH, JSON.stringify(foods));
}

/** The list itself; null when anything about it is wrong. */
export function validateSystemFoods(list: unknown): readonly SystemFood[] | null {
  const isSound =
    Array.isArray(list) &&
    list.length >= 1 &&
    list.length <= MAX_REMOTE_FOODS &&
    list.every(isSystemFood);
  return isSound ? list : null;
}

function isSystemFood(food: unknown): food is SystemFood {
  return (
    isObject(food) &&
    [food.en, food.pl].every(isName) &&
    typeof food.category === "string" &&
    isAmountUpTo(1000, food.kcal) &&
    [food.fat, food.carbs, food.protein, food.fiber].every((grams) => isAmountUpTo(100, grams)) &&
    [food.brand, food.source].every((text) => typeof (text ?? "") === "string")
  );
}

function isName(value: unknown): boolean {
  return typeof value === "string" && value.trim() !== "" && value.length <= MAX_NAME_LENGTH;
}

function isAmountUpTo(max: number, value: unknown): boolean {
  return isAmount(value) && value <= max;
}
