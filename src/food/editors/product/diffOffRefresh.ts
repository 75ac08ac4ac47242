import type { MappedFood } from "@/food/scanner/mappedFood";
import { AMOUNTS, mapTotals, type Per100Values } from "@/records/totals";
import { fmt1, readNumber } from "@/values/numbers";

/** What a form holds of a food, as texts; energy and grams are those of 100 g. */
export interface RefreshedFields {
  food: string;
  kcal: string;
  protein: string;
  fat: string;
  carbs: string;
  fiber: string;
}

/** One difference between a food and its product at Open Food Facts. */
export interface OffFieldChange {
  field: keyof RefreshedFields | "barcode";
  before: string;
  after: string;
}

/** Values that are the same to one decimal don't differ, nor does a product without a name. */
export function diffOffRefresh(current: RefreshedFields, food: MappedFood): OffFieldChange[] {
  const changes: OffFieldChange[] = [];
  const name = withSingleSpaces(food.name);
  if (name && name !== withSingleSpaces(current.food)) {
    changes.push({ field: "food", before: current.food.trim(), after: name });
  }
  for (const field of AMOUNTS) {
    const before = current[field].trim();
    const after = fmt1(food[field]);
    if (fmt1(readNumber(before.replace(",", "."))) !== after) {
      changes.push({ field, before, after: String(after) });
    }
  }
  return changes;
}

/** A food whose amounts are known, as they are compared and shown. */
export function per100Fields(food: string, per100: Per100Values): RefreshedFields {
  return { food, ...mapTotals(per100, (amount) => String(fmt1(amount))) };
}

function withSingleSpaces(text: string): string {
  return text.trim().replace(/\s+/g, " ");
}
