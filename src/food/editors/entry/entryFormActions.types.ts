import type { ParseKeys } from "i18next";
import type { LibraryOfferSheet } from "@/food/editors/library/useLibraryDiffOffer";
import type { OffFieldChange } from "@/food/editors/product/diffOffRefresh";
import type { FoodLibraryRow } from "@/records/rows.types";
import type { AddEntryRouteParams, EntryForm } from "./entryForm.types";

export interface EntryFormActionsOptions
  extends Pick<AddEntryRouteParams, "id" | "simId" | "libraryId"> {
  form: EntryForm;
  /** Shows what keeps the food from being saved. */
  onInvalid: (errorKey: ParseKeys) => void;
  onAlert: (message: string) => void;
}

/** What the food editor does with its food. Whatever saves it also leaves the screen. */
export interface EntryFormActions {
  /** One of the saves below runs, or waits for an answer of the user. */
  isSaving: boolean;
  save: () => Promise<void>;
  addToSimulation: () => Promise<void>;
  addToExistingDish: (dish: { id: string }) => Promise<void>;
  addToLibrary: () => Promise<void>;
  /** True when the barcode has an error now. */
  saveLibraryEdit: () => Promise<boolean>;

  /** The library's foods of the same name, one of which the user may overwrite. */
  overwriteChoices: { open: boolean; rows: FoodLibraryRow[] };
  chooseOverwrite: (id: string) => void;
  closeOverwriteChoices: () => void;
  libraryDiff: LibraryOfferSheet;

  /** Compares the form with the product database. */
  offRefresh: {
    busy: boolean;
    changes: OffFieldChange[] | null;
    start: () => Promise<void>;
    accept: () => void;
    discard: () => void;
  };

  /** Gives a library food the values and the code of the scanned product. */
  updateExisting: {
    active: boolean;
    picking: boolean;
    query: string;
    setQuery: (query: string) => void;
    start: () => void;
    closePicker: () => void;
    /** True when the form holds the food now. */
    pick: (food: FoodLibraryRow) => Promise<boolean>;
    changes: OffFieldChange[] | null;
    /** True when the form holds the food now. */
    accept: () => Promise<boolean>;
    discard: () => void;
  };
}
