import type { ParseKeys } from "i18next";
import type { RefObject } from "react";
import type { TextInput } from "react-native";
import type { FoodSuggestion } from "@/db/foodSuggestions";
import type { EntryDraftPayload } from "@/food/drafts/draftPayloads";
import type { DraftPreview } from "@/food/drafts/draftPreview";
import type { useDraftOffer } from "@/food/drafts/useDraftOffer";
import type { EntryTotals, FoodFields, Per100Values } from "@/food/portion/entryTotals";
import type { MappedFood } from "@/food/scanner/mappedFood";
import type { AiEstimate } from "@/records/estimate.types";
import type { Totals } from "@/records/macros.types";
import type { MacroMode } from "@/records/rows.types";

/** The query of the food editor. "1" is what switches a flag on. */
export type AddEntryRouteParams = Partial<
  Record<
    | "date"
    | "id"
    | "simId"
    | "libraryId"
    | "barcode"
    | "food"
    | "weight"
    | "kcal"
    | "protein"
    | "fat"
    | "carbs"
    | "fiber"
    | "pieces"
    | "locked"
    | "mode"
    | "tag"
    | "fromPaste"
    | "fromSuggestion"
    | "draftId"
    | "library"
    | "scan",
    string
  >
>;

/** A product as the user has confirmed it. */
export type ReviewedFood = Omit<MappedFood, "imageUrl">;

/** Where the amounts of a food come from. */
export interface FoodSource {
  per100: Totals;
  /** Grams of the piece or portion for which they were worked out. */
  pieceWeight: number | null;
}

type DraftOffer = ReturnType<typeof useDraftOffer<EntryDraftPayload>>;

/** For `t(key, params)`. */
export interface BarcodeError {
  key: ParseKeys;
  params?: { name: string };
}

/** What the food editor holds, and every way in which a food arrives in it. */
export interface EntryForm
  extends FoodFields,
    Pick<
      DraftOffer,
      | "pendingDraft"
      | "restoreDraft"
      | "discardDraft"
      | "discardDraftFlow"
      | "hasDraft"
      | "clearDraftOnSave"
    > {
  entryDate: string;
  food: string;
  tagId: string | null;
  pieceCount: number;
  /** What all pieces contain; null without a weight. */
  calculated: EntryTotals | null;
  per100Equivalent: Per100Values | null;
  per100gKcal: number | null;

  /** Of an entry, a basket item or a library food. */
  isEdit: boolean;
  isLocked: boolean;
  /** The food goes into the library and not into the log. */
  libraryMode: boolean;
  /** The library food that is edited. */
  libraryId: string | undefined;
  fromSuggestion: boolean;
  dishId: string | null;
  /** The library food that the user has chosen to overwrite. */
  overwriteId: string | null;
  /** Null once an amount has changed. */
  source: FoodSource | null;
  /** What the user has changed since the form was opened; `values` are those of 100 g. */
  changed: { date: boolean; name: boolean; values: boolean };

  setEntryDate: (date: string) => void;
  setTagId: (tagId: string | null) => void;
  setPieces: (pieces: string) => void;
  /** What came with a suggestion goes. */
  setFood: (food: string) => void;
  renameFood: (food: string) => void;
  setWeight: (weight: string) => void;
  setProtein: (grams: string) => void;
  setFat: (grams: string) => void;
  setCarbs: (grams: string) => void;
  setFiber: (grams: string) => void;
  switchMacroMode: (mode: MacroMode) => void;

  fatRef: RefObject<TextInput | null>;
  carbsRef: RefObject<TextInput | null>;
  proteinRef: RefObject<TextInput | null>;
  fiberRef: RefObject<TextInput | null>;

  applySuggestion: (suggestion: FoodSuggestion) => void;
  applyCustomName: (food: string, overwriteId?: string | null) => void;
  applyOffReview: (food: ReviewedFood) => void;
  applyOffRefresh: (food: MappedFood) => void;
  applyEstimate: (estimate: AiEstimate) => void;

  /** The scanned product that the user has yet to confirm. */
  offReviewFood: MappedFood | null;
  setOffReviewFood: (food: MappedFood | null) => void;

  barcode: string | null;
  /** A scanned code without a product, to be attached when the user goes on. */
  pendingBarcode: string | null;
  /** Whether the code was such a one. */
  barcodeFromCreate: boolean;
  initialBarcode: string | null;
  barcodeError: BarcodeError | null;
  setBarcodeError: (error: BarcodeError | null) => void;
  /** The scanner asks for a photo of the label. */
  labelRequest: boolean;
  commitBarcode: () => void;
  changeBarcode: (barcode: string) => void;
  dropBarcode: () => void;
  endLabelRequest: () => void;

  hasWizardSnapshot: boolean;
  snapshotWizardValues: () => void;
  restoreWizardValues: () => void;

  draftPreview: DraftPreview | null;
}
