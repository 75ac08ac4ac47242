import type { FoodLibraryRow } from "@/records/rows.types";
import { toPer100Values } from "@/records/totals";
import { caloriesFromMacros } from "@/values/energy";
import { fmt1, readNumber, roundWhole } from "@/values/numbers";
import type { OffProduct } from "./fetchProductByBarcode";

/** A food that was looked up; energy and grams are those of 100 g. */
export interface MappedFood {
  /** May be empty. */
  name: string;
  imageUrl?: string;
  kcal: number;
  fat: number;
  carbs: number;
  protein: number;
  fiber: number;
  /** Grams. */
  servingWeight?: number;
  barcode?: string;
  /** The library has it with this energy, which needs no check any more. */
  isKnown?: true;
}

/** A product as the user has confirmed it. */
export type ReviewedFood = Omit<MappedFood, "imageUrl">;

/** What isn't stated counts as none. */
export function mapOffProductToFood(product: OffProduct): MappedFood {
  const { product_name = "", image_front_thumb_url: imageUrl, nutriments = {} } = product;
  const servingWeight = readNumber(product.serving_quantity ?? "");
  return {
    name: product_name,
    ...(imageUrl && { imageUrl }),
    kcal: fmt1(nutriments["energy-kcal_100g"]),
    fat: fmt1(nutriments.fat_100g),
    carbs: fmt1(nutriments.carbohydrates_100g),
    protein: fmt1(nutriments.proteins_100g),
    fiber: fmt1(nutriments.fiber_100g),
    ...(servingWeight !== null && servingWeight > 0 && { servingWeight }),
  };
}

export function mapLibraryRowToFood(row: FoodLibraryRow): MappedFood {
  return {
    name: row.name,
    ...toPer100Values(row),
    ...(row.serving_weight !== null && { servingWeight: row.serving_weight }),
    ...(row.barcode !== null && { barcode: row.barcode }),
    ...(row.source !== "scan" && { isKnown: true }),
  };
}

/** The stated energy, or what the macros add up to where a product states none. */
export function statedKcal(food: MappedFood): number {
  return food.kcal || (food.isKnown ? 0 : macroKcal(food));
}

/**
 * What the macros of a product add up to, or the stated energy where most of it is in no macro, but in
 * alcohol.
 */
export function kcalFromFoodMacros(food: MappedFood): number {
  if (food.isKnown) return statedKcal(food);
  const kcal = macroKcal(food);
  return kcal < food.kcal / 2 && !isInKilojoules(food.kcal, kcal) ? food.kcal : kcal;
}

const KJ_PER_KCAL = 4.184;

/** Some products state their kilojoules as kilocalories. */
function isInKilojoules(statedKcal: number, kcal: number): boolean {
  return Math.abs(statedKcal / (kcal * KJ_PER_KCAL) - 1) < 0.05;
}

function macroKcal({ protein, fat, carbs, fiber }: MappedFood): number {
  return roundWhole(caloriesFromMacros(protein, fat, carbs, fiber));
}
