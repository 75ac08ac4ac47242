import { useState } from "react";
import { useTranslation } from "react-i18next";
import type { EntryForm } from "@/food/editors/entry/useEntryForm";
import { fetchProductByBarcode } from "@/food/scanner/fetchProductByBarcode";
import { type MappedFood, mapOffProductToFood, statedKcal } from "@/food/scanner/mappedFood";
import { useOneAtATime } from "@/ui/useOneAtATime";
import { normalizeBarcode } from "@/values/barcodes";
import {
  diffOffRefresh,
  type OffFieldChange,
  per100Fields,
  type RefreshedFields,
} from "./diffOffRefresh";

/** Compares the form with its product at Open Food Facts, and takes that over on request. */
export function useOffRefresh(form: EntryForm, onAlert: (message: string) => void) {
  const { t } = useTranslation();
  const [pending, setPending] = useState<{ food: MappedFood; changes: OffFieldChange[] } | null>(
    null,
  );

  const { run: compare, isRunning } = useOneAtATime(async (code: string) => {
    const product = await fetchProductByBarcode(code).catch(() => "unreachable" as const);
    if (product === "unreachable") return onAlert(t("foodLookup.barcodeNetworkError"));
    if (!product) return onAlert(t("foodLookup.barcodeNotFound"));
    const mapped = mapOffProductToFood(product);
    const food = { ...mapped, kcal: statedKcal(mapped) };
    const changes = diffOffRefresh(formFields(form), food);
    if (changes.length === 0) onAlert(t("addEntry.offRefresh.upToDate"));
    else setPending({ food, changes });
  });

  return {
    busy: isRunning,
    changes: pending?.changes ?? null,
    start: async () => {
      const code = normalizeBarcode(form.barcode ?? "");
      if (code) await compare(code);
    },
    accept: () => {
      if (pending) form.applyOffRefresh(pending.food);
      setPending(null);
    },
    discard: () => setPending(null),
  };
}

function formFields({ food, macroMode, per100Equivalent, ...form }: EntryForm): RefreshedFields {
  if (macroMode === "per100") {
    return {
      food,
      kcal: form.kcalPer100,
      protein: form.proteinPer100,
      fat: form.fatPer100,
      carbs: form.carbsPer100,
      fiber: form.fiberPer100,
    };
  }
  const nothing = { food, kcal: "", protein: "", fat: "", carbs: "", fiber: "" };
  return per100Equivalent ? per100Fields(food, per100Equivalent) : nothing;
}
