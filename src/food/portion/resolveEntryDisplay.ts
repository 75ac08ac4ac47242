import type { EntryRow } from "@/records/rows.types";
import { readAmount, readNumber } from "@/values/numbers";

/** What the link to an entry says of it. */
type EntryRouteValues = Partial<
  Record<"name" | "pieces" | "kcal" | "quantity" | "protein" | "fat" | "carbs" | "fiber", string>
>;

interface EntryDisplay {
  name: string;
  pieces: number | null;
  kcal: number;
  quantity: number | null;
  protein: number | null;
  fat: number | null;
  carbs: number | null;
  fiber: number | null;
  /** Fibre alone doesn't count. */
  hasMacros: boolean;
}

/** An entry as it is stored; the link stands in for one that isn't there, or not yet. */
export function resolveEntryDisplay(row: EntryRow | null, route: EntryRouteValues): EntryDisplay {
  const linked = (key: keyof EntryRouteValues) => readNumber(route[key] ?? "");
  const { protein, fat, carbs, fiber } = row
    ? { protein: row.protein_g, fat: row.fat_g, carbs: row.carbs_g, fiber: row.fiber_g }
    : {
        protein: linked("protein"),
        fat: linked("fat"),
        carbs: linked("carbs"),
        fiber: linked("fiber"),
      };
  return {
    name: row?.food_name || route.name || "",
    pieces: row?.pieces ?? linked("pieces"),
    kcal: row ? row.kcal : readAmount(route.kcal ?? ""),
    quantity: row ? row.quantity : linked("quantity"),
    protein,
    fat,
    carbs,
    fiber,
    hasMacros: protein !== null || fat !== null || carbs !== null,
  };
}
