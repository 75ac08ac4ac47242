import type { EffectiveTarget } from "@/diet/targets/calcEffectiveTarget";
import type { EntryRow } from "@/records/rows.types";
import { roundWhole } from "@/values/numbers";

type SignedEntry = Pick<
  EntryRow,
  "id" | "entry_type" | "kcal" | "protein_g" | "fat_g" | "carbs_g" | "quantity"
>;

/** Changes with whatever a proposal for the rest of a day depends on, and with nothing else. */
export function daySignature(entries: readonly SignedEntry[], targetsSignature: string): string {
  return `${entriesSignature(entries)}#${targetsSignature}`;
}

function entriesSignature(entries: readonly SignedEntry[]): string {
  return entries
    .map(({ id, entry_type, kcal, protein_g, fat_g, carbs_g, quantity }) =>
      [id, entry_type, kcal, protein_g, fat_g, carbs_g, quantity].join(":"),
    )
    .sort()
    .join("|");
}

export function dayTargetsSignature(
  kcal: number | null,
  { fat, carbs, protein }: Omit<EffectiveTarget["macroTargets"], "fiber">,
): string {
  return [kcal, fat, carbs, protein]
    .map((target) => (target === null ? "-" : roundWhole(target)))
    .join("/");
}
