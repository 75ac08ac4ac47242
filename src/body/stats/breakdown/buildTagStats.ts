import type { TFunction } from "i18next";
import type { MealTag, TagDayStatRow } from "@/db/tables/mealTags";
import { roundAmount, sum } from "@/values/numbers";

export interface TagStat {
  /** Null for what was eaten without a tag. */
  id: string | null;
  name: string;
  /** Key of a tag colour. */
  color: string;
  entryCount: number;
  kcal: number;
  /** Of all energy in percent. */
  pct: number;
}

type TagSums = Pick<TagDayStatRow, "tag_id" | "entry_count" | "kcal">;

/** The tags with the most energy first; what has none comes last. */
export function buildTagStats(
  rows: readonly TagSums[],
  tags: readonly MealTag[],
  t: TFunction,
): { tags: TagStat[]; totalKcal: number } {
  const allKcal = sum(rows.map(({ kcal }) => kcal));
  const sums = new Map<string | null, { entryCount: number; kcal: number }>();
  for (const { tag_id, entry_count, kcal } of rows) {
    const before = sums.get(tag_id) ?? { entryCount: 0, kcal: 0 };
    sums.set(tag_id, {
      entryCount: before.entryCount + entry_count,
      kcal: before.kcal + kcal,
    });
  }
  const tagsById = new Map<string | null, MealTag>(tags.map((tag) => [tag.id, tag]));
  const stats = [...sums].map(([id, { entryCount, kcal }]) => {
    // A tag may not have come to this phone yet.
    const tag = tagsById.get(id);
    return {
      id,
      name: tag?.name ?? t("mealTags.untagged"),
      color: tag?.color ?? "sky",
      entryCount,
      kcal: roundAmount(kcal),
      pct: allKcal > 0 ? (kcal / allKcal) * 100 : 0,
    };
  });
  const isUntagged = ({ id }: TagStat) => Number(id === null);
  stats.sort((a, b) => isUntagged(a) - isUntagged(b) || b.kcal - a.kcal);
  return { tags: stats, totalKcal: roundAmount(allKcal) };
}
