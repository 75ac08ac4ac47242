import type { Totals } from "@/records/totals";
import { type Fields, readRecord, readRecords, textOrNull } from "@/values/fields";
import { isAmount } from "@/values/numbers";
import type { DietLibraryItem } from "./buildLibraryInput";

/** A proposed food, with the amounts of the proposed portion. */
export interface DietItem extends Omit<Totals, "fiber"> {
  /** A food or a dish of the request. */
  libraryId?: string;
  /** Empty when the AI named a food of the library by its id alone. */
  name: string;
  grams: number;
  /** The AI's own figures, for a food that the library doesn't have. */
  estimated: boolean;
  mealTagId: string | null;
}

export interface DietResponse {
  days: { date: string | null; items: DietItem[] }[];
}

/** Keeps what can be used of an AI's answer to the request. */
export function validateDietResponse(
  reply: unknown,
  library: readonly DietLibraryItem[],
  allowExternal: boolean,
): DietResponse {
  const libraryIds = new Set(library.map(({ id }) => id));
  return {
    days: readRecords(readRecord(reply).days).map(({ date, items }) => ({
      date: textOrNull(date),
      items: readRecords(items).flatMap((item) => readItem(item, libraryIds, allowExternal) ?? []),
    })),
  };
}

function readItem(
  item: Fields,
  libraryIds: ReadonlySet<unknown>,
  allowExternal: boolean,
): DietItem | null {
  const { libraryId, grams, kcal, fat, carbs, protein } = item;
  if (!isPositive(grams) || !isPositive(kcal)) return null;
  if (!isAmount(fat) || !isAmount(carbs) || !isAmount(protein)) return null;
  if (libraryId ? !libraryIds.has(libraryId) : !allowExternal) return null;
  return {
    ...(libraryId ? { libraryId: String(libraryId) } : {}),
    name: textOrNull(item.name) ?? "",
    grams,
    kcal,
    fat,
    carbs,
    protein,
    estimated: !libraryId,
    mealTagId: textOrNull(item.mealTagId),
  };
}

function isPositive(value: unknown): value is number {
  return isAmount(value) && value > 0;
}
