import { diffEntryDraft } from "@/food/drafts/diffDrafts";
import type { DraftPreview } from "@/food/drafts/draftPreview";
import { per100Fields } from "@/food/editors/product/diffOffRefresh";
import type { FoodLibraryRow } from "@/records/rows.types";
import { AMOUNTS, type Per100Values, toPer100Values } from "@/records/totals";

/** The library's values beside new ones, for a preview sheet; null when no digit shown differs. */
export function libraryValuesPreview(
  food: FoodLibraryRow,
  per100: Per100Values,
): DraftPreview | null {
  const saved = per100Snapshot(food.name, toPer100Values(food));
  const draft = per100Snapshot(food.name, per100);
  return diffEntryDraft(saved, draft).hasChanges ? { kind: "entry", saved, draft } : null;
}

/** 100 g of a food, as a draft of an entry. */
function per100Snapshot(food: string, per100: Per100Values) {
  return {
    ...per100Fields(food, per100),
    entryDate: "",
    weight: "100",
    mode: "per100",
    tagId: null,
    pieces: "1",
  } as const;
}

// Entries are rounded for each piece, and the values of 100 g twice: in the library, and on their way
// into a form.
const ROUNDING = 0.05 + 1e-6;

/**
 * Whether an entry that was logged with the library's values has these values of 100 g. Rounding tells
 * on small ones: 1.3 g in 20 g can be anything from 6.3 to 6.7 in 100 g.
 */
export function comeFromLibrary(
  food: FoodLibraryRow,
  per100: Per100Values,
  pieceWeight: number,
): boolean {
  const library = toPer100Values(food);
  const tolerance = 2 * ROUNDING + (ROUNDING * 100) / pieceWeight;
  return AMOUNTS.every((amount) => Math.abs(library[amount] - per100[amount]) <= tolerance);
}
