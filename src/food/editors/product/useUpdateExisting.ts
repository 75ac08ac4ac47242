import { router } from "expo-router";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { useDatabase } from "@/db/live/DatabaseProvider";
import type { EntryForm } from "@/food/editors/entry/useEntryForm";
import { findBarcodeOwner } from "@/food/editors/library/findBarcodeOwner";
import { updateLibraryFood } from "@/food/editors/library/updateLibraryFood";
import { type MappedFood, statedKcal } from "@/food/scanner/mappedFood";
import type { FoodLibraryRow } from "@/records/rows.types";
import { toPer100Columns, toPer100Values } from "@/records/totals";
import type { Leave } from "@/ui/forms/useSaveGuard";
import { normalizeBarcode } from "@/values/barcodes";
import { diffOffRefresh, type OffFieldChange, per100Fields } from "./diffOffRefresh";

interface ProductUpdate {
  row: FoodLibraryRow;
  product: MappedFood;
  code: string;
  changes: OffFieldChange[];
}

/** "taken": the form goes on with the food. */
type Outcome = Leave | "taken";

/** Gives a library food the values and the code of the product that was scanned. */
export function useUpdateExisting(
  form: EntryForm,
  onAlert: (message: string) => void,
  /** The form's save guard. */
  run: (save: () => Promise<Leave>) => Promise<void>,
) {
  const db = useDatabase();
  const { t } = useTranslation();
  const [picking, setPicking] = useState(false);
  const [query, setQuery] = useState("");
  const [pending, setPending] = useState<ProductUpdate | null>(null);

  const alertTaken = ({ name }: FoodLibraryRow) => onAlert(t("addEntry.barcodeTaken", { name }));

  const update = async ({ row, product, code }: ProductUpdate): Promise<Outcome> => {
    const food = {
      ...toPer100Columns(product),
      name: row.name,
      barcode: code,
      hasNewBarcode: true,
    };
    const owner = await updateLibraryFood(db, row.id, food);
    if (owner) {
      alertTaken(owner);
      return false;
    }
    setPending(null);
    setPicking(false);
    if (!form.libraryMode) {
      form.applyOffReview({ ...product, name: row.name, barcode: code });
      return "taken";
    }
    form.setOffReviewFood(null);
    await form.clearDraftOnSave();
    return router.back;
  };

  const compare = async (row: FoodLibraryRow): Promise<ProductUpdate | null> => {
    const scanned = form.offReviewFood;
    const code = normalizeBarcode(scanned?.barcode ?? "");
    if (!scanned || !code) return null;
    const owner = await findBarcodeOwner(db, code, row.id);
    if (owner) {
      alertTaken(owner);
      return null;
    }
    const product = { ...scanned, kcal: statedKcal(scanned) };
    return { row, product, code, changes: changesOf(row, product, code) };
  };

  /** Tells whether the form has taken the food. */
  const runStep = async (step: () => Promise<Outcome>) => {
    let isTaken = false;
    await run(async () => {
      const outcome = await step();
      isTaken = outcome === "taken";
      return outcome === "taken" ? false : outcome;
    });
    return isTaken;
  };

  return {
    active: picking || pending !== null,
    picking,
    query,
    setQuery,
    start: () => {
      setQuery("");
      setPicking(true);
    },
    closePicker: () => setPicking(false),
    /** Gives whether the form holds the food now, and so does `accept`. */
    pick: (row: FoodLibraryRow) =>
      runStep(async () => {
        const found = await compare(row);
        if (found?.changes.length === 0) return update(found);
        if (found) {
          setPending(found);
          setPicking(false);
        }
        return false;
      }),
    changes: pending?.changes ?? null,
    accept: () => runStep(async () => (pending ? update(pending) : false)),
    discard: () => setPending(null),
  };
}

/** The food keeps its name. */
function changesOf(row: FoodLibraryRow, product: MappedFood, code: string): OffFieldChange[] {
  const fields = per100Fields(row.name, toPer100Values(row));
  const changes = diffOffRefresh(fields, { ...product, name: "" });
  const before = normalizeBarcode(row.barcode ?? "");
  if (before && before !== code) changes.push({ field: "barcode", before, after: code });
  return changes;
}
