import { computeCalculated } from "@/food/portion/entryTotals";
import { sumTotals } from "@/records/ingredientRows";
import type { FormDraftRow } from "@/records/rows.types";
import { EMPTY_TOTALS, type Totals } from "@/records/totals";
import { parseObject } from "@/values/parseObject";
import { sanitizeIngredientRows, toEntryDraftPayload, toFoodFields } from "./draftPayloads";

/** What a list shows of a draft. */
export interface DraftSummary extends Totals {
  id: string;
  kind: FormDraftRow["kind"];
  /** The record being edited; null for a new one. */
  targetId: string | null;
  /** May be empty. */
  name: string;
  /** Grams of all pieces, for a food that has a weight. */
  weight?: number;
  ingredientCount: number;
}

/** A damaged draft is shown without a name and with zeros. */
export function summarizeDraft({ id, kind, target_id, payload }: FormDraftRow): DraftSummary {
  const typed = parseObject(payload) ?? {};
  const summary = kind === "dish" ? summarizeDish(typed) : summarizeFood(typed);
  return { id, kind, targetId: target_id, ...summary };
}

function summarizeDish({ name, ingredients }: Record<string, unknown>) {
  const rows = sanitizeIngredientRows(ingredients);
  return {
    name: typeof name === "string" ? name.trim() : "",
    ...sumTotals(rows),
    ingredientCount: rows.length,
  };
}

function summarizeFood(typed: Record<string, unknown>) {
  const draft = toEntryDraftPayload(typed);
  const totals = computeCalculated(toFoodFields(draft));
  const name = draft.food.trim();
  if (!totals) return { name, ...EMPTY_TOTALS, ingredientCount: 0 };
  const { totalWeight, pieces, ...amounts } = totals;
  return { name, ...amounts, weight: totalWeight, ingredientCount: 0 };
}
