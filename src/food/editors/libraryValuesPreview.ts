import { diffEntryDraft } from "@/food/drafts/diffDrafts";
import type { DraftPreview } from "@/food/drafts/draftPreview";
import type { Totals } from "@/records/macros.types";
import type { FoodLibraryRow } from "@/records/rows.types";
import { fmt1 } from "@/values/numbers";
import { fromFoodValues } from "./per100Of";

/** The library's values beside new ones, for a preview sheet; null when no digit shown differs. */
export function libraryValuesPreview(food: FoodLibraryRow, per100: Totals): DraftPreview | null {
  const saved = per100Snapshot(food.name, fromFoodValues(food));
  const draft = per100Snapshot(food.name, per100);
  return diffEntryDraft(saved, draft).hasChanges ? { kind: "entry", saved, draft } : null;
}

/** 100 g of a food, as a draft of an entry. */
export function per100Snapshot(food: string, { kcal, protein, fat, carbs, fiber }: Totals) {
  return {
    entryDate: "",
    food,
    weight: "100",
    kcal: String(fmt1(kcal)),
    protein: String(fmt1(protein)),
    fat: String(fmt1(fat)),
    carbs: String(fmt1(carbs)),
    fiber: String(fmt1(fiber)),
    mode: "per100",
    tagId: null,
    pieces: "1",
  } as const;
}

// The values of 100 g are rounded once more on their way into a form.
const ROUNDING = 0.051;

/**
 * Whether an entry of so many grams would have the values of 100 g that it has if it was logged with
 * those of the library. Entries are rounded to 0.1, so that small ones give other values back.
 */
export function givesSameEntry(food: FoodLibraryRow, quantity: number, per100: Totals): boolean {
  const library = fromFoodValues(food);
  return AMOUNTS.every((amount) => {
    const logged = fmt1((library[amount] * quantity) / 100);
    return Math.abs((logged * 100) / quantity - per100[amount]) < ROUNDING;
  });
}

const AMOUNTS = ["kcal", "protein", "fat", "carbs", "fiber"] as const satisfies (keyof Totals)[];
