import { fromBase64Url } from "@/values/base64url";
import { isAmount, isFiniteNumber, roundWhole } from "@/values/numbers";
import { isObject, parseObject } from "@/values/parseObject";
import type {
  ImportPayload,
  ReceivedBasketItem,
  ReceivedEntry,
  ReceivedIngredient,
  ShareType,
} from "./importPayload.types";
import { toGtin } from "./toGtin";

type Item = Record<string, unknown>;

const readers: Record<ShareType, (payload: Item) => ImportPayload | null> = {
  entry: (payload) => (isEntry(payload) ? { ...toEntry(payload), v: 1, type: "entry" } : null),
  dish({ name, ingredients }) {
    if (typeof name !== "string" || !isListOf(isIngredient, ingredients)) return null;
    return { v: 1, type: "dish", name, ingredients: ingredients.map(toIngredient) };
  },
  basket({ items }) {
    if (!isListOf(isBasketItem, items)) return null;
    return { v: 1, type: "basket", items: items.map(toBasketItem) };
  },
};

/** The contents of a link; null when they aren't sound as a whole. */
export function parseImportPayload(
  type: string | undefined,
  data: string | undefined,
): ImportPayload | null {
  const payload = data ? decode(data) : null;
  return isShareType(type) && payload?.v === 1 ? readers[type](payload) : null;
}

export function isShareType(type: unknown): type is ShareType {
  return typeof type === "string" && Object.hasOwn(readers, type);
}

function decode(data: string): Item | null {
  try {
    return parseObject(new TextDecoder().decode(fromBase64Url(data)));
  } catch {
    return null;
  }
}

function isListOf(isSound: (item: Item) => boolean, list: unknown): list is Item[] {
  return (
    Array.isArray(list) && list.length > 0 && list.every((item) => isObject(item) && isSound(item))
  );
}

function isEntry(item: Item): boolean {
  return (
    isFoodWith(item, ["kcal", "protein_g", "fat_g", "carbs_g", "quantity"]) &&
    isAbsentOr(isAmount, item.fiber_g) &&
    isAbsentOr(isCount, item.pieces)
  );
}

function isBasketItem(item: Item): boolean {
  return isEntry(item) && isAbsentOr((active) => typeof active === "boolean", item.active);
}

function isIngredient(item: Item): boolean {
  const fields = ["weight", "kcal_per_100", "protein_per_100", "fat_per_100", "carbs_per_100"];
  return (
    isFoodWith(item, fields) &&
    isAbsentOr(isAmount, item.fiber_per_100) &&
    (item.pieces === null || isAbsentOr(isCount, item.pieces))
  );
}

function isFoodWith(item: Item, fields: string[]): boolean {
  return typeof item.food_name === "string" && fields.every((field) => isAmount(item[field]));
}

function isAbsentOr(isSound: (value: unknown) => boolean, value: unknown): boolean {
  return value === undefined || isSound(value);
}

function isCount(value: unknown): boolean {
  return isFiniteNumber(value) && value >= 1;
}

function toEntry(item: Item): ReceivedEntry {
  return { ...toFood(item), fiber_g: item.fiber_g ?? 0 } as ReceivedEntry;
}

function toBasketItem(item: Item): ReceivedBasketItem {
  return { ...toEntry(item), active: item.active !== false };
}

function toIngredient(item: Item): ReceivedIngredient {
  return { ...toFood(item), fiber_per_100: item.fiber_per_100 ?? 0 } as ReceivedIngredient;
}

function toFood({ barcode, pieces, ...item }: Item): Item {
  const code = toGtin(barcode);
  return { ...item, ...(code && { barcode: code }), pieces: roundWhole(Number(pieces ?? 1)) };
}
