import type { DietItem, DietResponse } from "./validateDietResponse";

/** What an answer proposes for the date. */
export function proposalItems({ days }: DietResponse, date: string): DietItem[] {
  // An AI gets the date wrong now and then. With a single day there is no doubt which one it means.
  const meant = days.length === 1 ? days : days.filter((day) => day.date === date);
  const libraryIds = new Set<string>();
  return meant
    .flatMap(({ items }) => items)
    .filter(({ libraryId, name }) => {
      if (!libraryId) return name !== "";
      const isFirst = !libraryIds.has(libraryId);
      libraryIds.add(libraryId);
      return isFirst;
    });
}
