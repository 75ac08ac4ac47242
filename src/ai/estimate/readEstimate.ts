import type {
  AiEstimate,
  DishEstimate,
  EstimateAmounts,
  EstimateIngredient,
  EstimateWarning,
  FoodEstimate,
} from "@/records/estimate.types";
import { ingredientPieces } from "@/records/ingredientPieces";
import { isAmount, isFiniteNumber } from "@/values/numbers";
import { isObject } from "@/values/parseObject";
import { atwaterOff, fitMacros, isImplausible } from "./plausibility";
import { sumIngredients } from "./sumIngredients";

/** What is wrong with an estimate: the last part of a key in `pasteEstimate.error`. */
export type EstimateErrorKey =
  | "empty"
  | "noPrefix"
  | "badBase64"
  | "badJson"
  | "notObject"
  | "versionMismatch"
  | "badType"
  | "emptyName"
  | "badNumbers"
  | "nonPositiveGrams"
  | "noIngredients"
  | "badIngredient"
  | "implausible";

/** The error tells details, in English. */
export type EstimateResult<Estimate = AiEstimate> =
  { ok: true; value: Estimate } | { ok: false; errorKey: EstimateErrorKey; error: string };

export const ESTIMATE_VERSION = 1;

/** Checks the object of an estimate code. Nothing in it can be relied on, and nothing makes it throw. */
export function readEstimate(value: unknown): EstimateResult {
  if (!isObject(value)) return failure("notObject", "Decoded token is not a JSON object.");
  const { fenmora: version, type, ingredients } = value;
  if (toNumber(version) !== ESTIMATE_VERSION) {
    return failure(
      "versionMismatch",
      `Unsupported token version: ${toText(version)} (expected ${ESTIMATE_VERSION}).`,
    );
  }
  if (type !== undefined && type !== "food" && type !== "dish") {
    return failure("badType", `Unknown "type": ${toText(type)}.`);
  }
  const name = readName(value.name);
  if (!name) return failure("emptyName", 'Missing or empty "name".');
  const isDish = type ? type === "dish" : Array.isArray(ingredients) && ingredients.length > 0;
  return isDish ? readDish(name, value) : readFood(name, value);
}

type ReceivedObject = Record<string, unknown>;

const REQUIRED_AMOUNTS = ["kcal", "protein", "fat", "carbs"] as const;

function readFood(name: string, received: ReceivedObject): EstimateResult<FoodEstimate> {
  const bad = (["grams", ...REQUIRED_AMOUNTS] as const).find((field) => !isAmount(received[field]));
  if (bad) return failure("badNumbers", `Food field "${bad}" must be a finite number >= 0.`);
  const wrong = (["fiber", "pieces"] as const).find((field) => !isOptionalNumber(received[field]));
  if (wrong) {
    return failure("badNumbers", `Food field "${wrong}" is present but not a finite number.`);
  }
  const food = readAmounts(received);
  if (food.grams <= 0) {
    return failure("nonPositiveGrams", 'Food "grams" must be greater than 0.');
  }
  if (isImplausible(food)) {
    return failure("implausible", "Food macros are implausible for the given weight.");
  }
  const pieces = ingredientPieces({ pieces: received.pieces as number | undefined });
  const warnings: EstimateWarning[] = atwaterOff(food) ? ["atwater"] : [];
  return { ok: true, value: { type: "food", name, ...food, pieces, warnings } };
}

function readDish(name: string, received: ReceivedObject): EstimateResult<DishEstimate> {
  const { ingredients: stated } = received;
  const list = Array.isArray(stated) ? stated.filter((item) => !isPinch(item)) : [];
  if (list.length === 0) {
    return failure("noIngredients", 'Dish "ingredients" must hold a food with a weight.');
  }
  const ingredients: EstimateIngredient[] = [];
  for (const [index, item] of list.entries()) {
    const fault = findIngredientFault(item);
    if (fault) return failure("badIngredient", `Ingredient ${index} ${fault}`);
    ingredients.push({ name: readName(item.name), ...readAmounts(item) });
  }
  const impossible = ingredients.findIndex(isImplausible);
  if (impossible >= 0) {
    const error = `Ingredient ${impossible} macros are implausible for its weight.`;
    return failure("implausible", error);
  }
  const totals = sumIngredients(ingredients);
  if (isImplausible(totals)) {
    return failure("implausible", "Dish totals are implausible for the summed weight.");
  }
  const warnings: EstimateWarning[] = [];
  if ([totals, ...ingredients].some(atwaterOff)) warnings.push("atwater");
  if (isTotalOff(received.kcal, totals.kcal)) warnings.push("dishTotals");
  return { ok: true, value: { type: "dish", name, ingredients, totals, warnings } };
}

/** AI services round a pinch of pepper down to 0 g. Half a gram of anything has less than 5 kcal. */
function isPinch(item: unknown): boolean {
  if (!isObject(item) || !isAmount(item.kcal) || item.kcal >= 5) return false;
  return ["grams", "protein", "fat", "carbs"].every((field) => item[field] === 0);
}

function findIngredientFault(item: unknown): string | null {
  if (!isObject(item)) return "is not an object.";
  if (!readName(item.name)) return 'has a missing or empty "name".';
  if (!isAmount(item.grams) || item.grams === 0) return '"grams" must be a finite number > 0.';
  const bad = REQUIRED_AMOUNTS.find((field) => !isAmount(item[field]));
  if (bad) return `"${bad}" must be a finite number >= 0.`;
  return isOptionalNumber(item.fiber) ? null : '"fiber" is present but not a finite number.';
}

const MAX_TOTAL_DIFFERENCE = 0.05;

function isTotalOff(stated: unknown, summed: number): boolean {
  return (
    isFiniteNumber(stated) &&
    summed > 0 &&
    Math.abs(stated - summed) / summed > MAX_TOTAL_DIFFERENCE
  );
}

/** For what has been checked. */
function readAmounts(received: ReceivedObject): EstimateAmounts {
  const { grams, kcal, protein, fat, carbs, fiber } = received as unknown as EstimateAmounts;
  const amounts = { grams, kcal, protein, fat, carbs, fiber: Math.max(0, fiber || 0) };
  return isImplausible(amounts) ? { ...amounts, ...fitMacros(amounts) } : amounts;
}

function readName(value: unknown): string {
  return typeof value === "string" ? value.trim() : "";
}

function isOptionalNumber(value: unknown): boolean {
  return value === undefined || isFiniteNumber(value);
}

/** An object in JSON may have a "valueOf" or "toString" of its own, which makes conversions throw. */
function toNumber(value: unknown): number {
  return typeof value === "object" ? Number.NaN : Number(value);
}

/** An object isn't written out either: that throws when it is nested too deep. */
function toText(value: unknown): string {
  return typeof value === "object" ? Object.prototype.toString.call(value) : String(value);
}

function failure(errorKey: EstimateErrorKey, error: string) {
  return { ok: false, errorKey, error } as const;
}
