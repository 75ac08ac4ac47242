import { diffEntryDraft } from "@/food/drafts/diffDrafts";
import type { DraftPreview } from "@/food/drafts/draftPreview";
import { per100Fields } from "@/food/editors/product/diffOffRefresh";
import type { FoodLibraryRow } from "@/records/rows.types";
import { type Per100Values, toPer100Values } from "@/records/totals";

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
