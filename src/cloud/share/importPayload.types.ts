import type { Per100Columns } from "@/records/totals";

/** One food as it is shared; its amounts are those of the whole quantity. */
export interface SharedEntry {
  food_name: string;
  kcal: number;
  protein_g: number;
  fat_g: number;
  carbs_g: number;
  fiber_g?: number;
  /** Grams. */
  quantity: number;
  pieces?: number;
  barcode?: string;
}

export interface SharedBasketItem extends SharedEntry {
  active?: boolean;
}

export interface SharedIngredient extends Per100Columns {
  food_name: string;
  /** Grams. */
  weight: number;
  pieces?: number | null;
  barcode?: string | null;
}

export interface SharedDish {
  name: string;
  ingredients: readonly SharedIngredient[];
}

interface SharedBasket {
  items: readonly SharedBasketItem[];
}

/** What a link carries, by the type that travels beside it. */
export interface SharedContents {
  entry: SharedEntry;
  dish: SharedDish;
  basket: SharedBasket;
}

export type ShareType = keyof SharedContents;

/** The contents of a link after they were checked: nothing optional is missing but a barcode. */
export type ImportPayload =
  | ({ v: 1; type: "entry" } & ReceivedEntry)
  | { v: 1; type: "dish"; name: string; ingredients: ReceivedIngredient[] }
  | { v: 1; type: "basket"; items: ReceivedBasketItem[] };

export type ReceivedEntry = SharedEntry & { fiber_g: number; pieces: number };
export type ReceivedBasketItem = ReceivedEntry & { active: boolean };
export type ReceivedIngredient = Omit<SharedIngredient, "barcode"> & {
  pieces: number;
  barcode?: string;
};
