import { useCallback, useMemo } from "react";
import { useTranslation } from "react-i18next";
import { useLiveRead } from "@/db/live/useLiveRead";
import { getMealTags, getTagStatsByDayRange } from "@/db/tables/mealTags";
import type { Database } from "@/platform/database/database.types";
import { buildTagStats } from "./buildTagStats";

/** What was eaten under each meal tag, from one date to another. */
export function useTagStats(start: string, end: string) {
  const { t } = useTranslation();
  const { value, status, reload } = useLiveRead(
    useCallback(
      async (db: Database) => {
        const [rows, tags] = await Promise.all([
          getTagStatsByDayRange(db, start, end),
          getMealTags(db),
        ]);
        return { rows, tags };
      },
      [start, end],
    ),
  );
  const stats = useMemo(() => buildTagStats(value?.rows ?? [], value?.tags ?? [], t), [value, t]);
  return {
    ...stats,
    loading: status === "loading",
    error: status === "failed" && !value,
    reload,
  };
}
