import type { WeightEntryRow } from "@/records/rows.types";

/** What a link to the form says of the weighing that it edits; a new one needs nothing. */
export interface AddWeightRouteParams {
  id?: string;
  date?: string;
  weight?: string;
  /** Of the weight in percent, and empty when it isn't known. */
  muscle?: string;
  fat?: string;
  visceral?: string;
}

export function editRouteForWeightEntry(entry: WeightEntryRow): string {
  const params: Record<keyof AddWeightRouteParams, string | number | null> = {
    id: entry.id,
    date: entry.date,
    weight: entry.weight_kg,
    muscle: entry.muscle_pct,
    fat: entry.fat_pct,
    visceral: entry.visceral_fat_pct,
  };
  const query = Object.entries(params).map(
    ([key, value]) => `${key}=${encodeURIComponent(value ?? "")}`,
  );
  return `/add-weight?${query.join("&")}`;
}
