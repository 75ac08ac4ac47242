import { useRef, useState } from "react";
import { useDatabase } from "@/db/live/DatabaseProvider";
import { givesAmounts } from "@/db/tables/findFoodOf";
import {
  getFoodLibraryItemByBarcode,
  getFoodLibraryItemsByName,
  getFoodsLoggedAs,
} from "@/db/tables/foodLibrary";
import type { DraftPreview } from "@/food/drafts/draftPreview";
import type { Database } from "@/platform/database/database.types";
import { foodNameKey } from "@/records/foodNameKey";
import type { FoodLibraryRow } from "@/records/rows.types";
import { type Per100Values, portionOf, toTotalsColumns } from "@/records/totals";
import { useDoubleTaps } from "@/ui/overlays/useDoubleTaps";
import { normalizeBarcode } from "@/values/barcodes";
import { libraryValuesPreview } from "./libraryValuesPreview";

/** A food that is about to be saved. */
export interface LibraryOfferItem {
  name: string;
  barcode?: string | null;
  per100: Per100Values;
  /** For values that come from a logged entry: the grams of one piece of it. */
  pieceWeight?: number | null;
}

/** Names are in lower case. Those of new foods are in neither. */
export interface LibraryOfferAnswer {
  /** Which library food takes the new values. */
  update: Map<string, string>;
  /** The library takes no values under these names. */
  keep: Set<string>;
}

/** What `LibraryDiffSheet` shows. */
export interface LibraryOfferSheet {
  open: boolean;
  preview: DraftPreview | null;
  name: string;
  update: () => void;
  keep: () => void;
  cancel: () => void;
}

type Answer = "update" | "keep" | "cancel";

/**
 * Asks whether library foods with other values take the new ones, one after the other:
 *
 *     const { ask, sheet } = useLibraryDiffOffer();
 *     const answer = await ask([{ name, barcode, per100: per100Of(grams, totals) }]);
 *     if (!answer) return false;
 *     …
 *     <LibraryDiffSheet sheet={sheet} />
 *
 * The answer is null when the user closes the sheet, which means not to save, and while another
 * question waits. Foods with a settled name are kept without a question.
 */
export function useLibraryDiffOffer() {
  const db = useDatabase();
  const isAsking = useRef(false);
  const answerShown = useRef<(answer: Answer) => void>(null);
  const isDoubleTap = useDoubleTaps();
  const [open, setOpen] = useState(false);
  // It stays while the sheet slides away.
  const [shown, setShown] = useState<DifferingFood | null>(null);

  const askAbout = (food: DifferingFood) => {
    setShown(food);
    setOpen(true);
    return new Promise<Answer>((resolve) => {
      answerShown.current = resolve;
    });
  };

  const ask = async (
    items: readonly LibraryOfferItem[],
    settledNames?: ReadonlySet<string>,
  ): Promise<LibraryOfferAnswer | null> => {
    if (isAsking.current) return null;
    isAsking.current = true;
    try {
      const { keep, differing } = await compareWithLibrary(db, items, settledNames);
      const update = new Map<string, string>();
      for (const food of differing) {
        const answer = await askAbout(food);
        if (answer === "cancel") return null;
        if (answer === "update") update.set(food.key, food.id);
        else keep.add(food.key);
      }
      return { update, keep };
    } finally {
      isAsking.current = false;
      setOpen(false);
    }
  };

  const answerWith = (answer: Answer) => () => {
    // The second tap would answer the next question.
    if (!isDoubleTap()) answerShown.current?.(answer);
  };
  const sheet: LibraryOfferSheet = {
    open,
    preview: shown?.preview ?? null,
    name: shown?.name ?? "",
    update: answerWith("update"),
    keep: answerWith("keep"),
    cancel: answerWith("cancel"),
  };
  return { ask, sheet };
}

interface DifferingFood {
  key: string;
  id: string;
  name: string;
  preview: DraftPreview;
}

async function compareWithLibrary(
  db: Database,
  items: readonly LibraryOfferItem[],
  settledNames: ReadonlySet<string> | undefined,
) {
  const keep = new Set(settledNames);
  const differing: DifferingFood[] = [];
  const seen = new Set(settledNames);
  for (const item of items) {
    const key = foodNameKey(item.name);
    if (!key || seen.has(key)) continue;
    seen.add(key);

    const foods = await findLibraryFoods(db, item);
    const previews = foods.map((food) => previewDifference(food, item));
    const [food] = foods;
    const [preview] = previews;
    // Different products may share a name. One without a difference is the food itself.
    if (previews.includes(null)) keep.add(key);
    else if (food && preview) differing.push({ key, id: food.id, name: food.name, preview });
    else if (await isRenamedFood(db, item)) keep.add(key);
  }
  return { keep, differing };
}

/** Null when no digit shown differs, and for a logged food also when only rounding makes it differ. */
function previewDifference(food: FoodLibraryRow, { per100, pieceWeight }: LibraryOfferItem) {
  if (pieceWeight) {
    const piece = { quantity: pieceWeight, ...toTotalsColumns(portionOf(pieceWeight, per100)) };
    if (givesAmounts(food, piece, { isReopened: true })) return null;
  }
  return libraryValuesPreview(food, per100);
}

/** The food with the code, else those with the name, except other products. */
async function findLibraryFoods(
  db: Database,
  { name, barcode }: LibraryOfferItem,
): Promise<FoodLibraryRow[]> {
  const code = normalizeBarcode(barcode ?? "");
  const holder = code && (await getFoodLibraryItemByBarcode(db, code));
  if (holder && holder.source !== "scan") return [holder];
  const namesakes = await getFoodLibraryItemsByName(db, name);
  return code ? namesakes.filter((food) => !food.barcode || food.barcode === code) : namesakes;
}

/** One that was renamed would come back to the library when it is logged again from the history. */
async function isRenamedFood(db: Database, item: LibraryOfferItem): Promise<boolean> {
  if (item.barcode) return false;
  const foods = await getFoodsLoggedAs(db, item.name);
  return foods.some((food) => previewDifference(food, item) === null);
}
