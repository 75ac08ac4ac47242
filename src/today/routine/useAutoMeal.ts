import { useEffect } from "react";
import { useTranslation } from "react-i18next";
import { useDatabase } from "@/db/live/DatabaseProvider";
import {
  deleteAutoMealEntry,
  getAutoMealEntry,
  hadAutoMealEntry,
  upsertAutoMealEntry,
} from "@/db/tables/entries";
import { calcAutoBufferMacros } from "@/diet/targets/calcAutoBufferMacros";
import type { Database } from "@/platform/database/database.types";
import { logFailure } from "@/platform/logFailure";
import type { TotalsColumns } from "@/records/totals";
import { fmt1 } from "@/values/numbers";
import { Turns } from "@/values/Turns";
import { useAutoMealStore } from "./useAutoMealStore";

interface AutoMealOptions {
  /** Null while it isn't certain that today is shown as it is. */
  today: string | null;
  bufferKcal: number;
  /** What today's log holds. */
  entry: AutoMeal | null;
}

type AutoMeal = Omit<TotalsColumns, "fiber_g">;

const turns = new Turns();

/**
 * Keeps the entry for what nobody logs as the profile wants it, on today alone. The profile of another
 * phone may want something else: what that one has made of the entry stays until the wish changes here,
 * or each sync would change it back.
 */
export function useAutoMeal({ today, bufferKcal, entry }: AutoMealOptions): void {
  const db = useDatabase();
  const { t } = useTranslation();
  const name = t("autoMeal.entryName");
  const isDue = !isAsWanted(entry, bufferKcal);

  useEffect(() => {
    if (today === null) return;
    let isNewest = true;
    turns
      .take(async () => {
        await useAutoMealStore.restored;
        if (!isNewest) return;
        const { followedKcal } = useAutoMealStore.getState();
        const isNewWish = followedKcal !== null && followedKcal !== bufferKcal;
        if (isDue) await writeAutoMeal(db, today, { bufferKcal, name, isNewWish });
        if (followedKcal !== bufferKcal) useAutoMealStore.setState({ followedKcal: bufferKcal });
      })
      .catch(logFailure("The entry for what nobody logs"));
    return () => {
      isNewest = false;
    };
  }, [db, isDue, today, bufferKcal, name]);
}

interface Wish {
  bufferKcal: number;
  name: string;
  isNewWish: boolean;
}

function writeAutoMeal(
  db: Database,
  date: string,
  { bufferKcal, name, isNewWish }: Wish,
): Promise<void> {
  return db.transaction(async (tx) => {
    if (isAsWanted(await getAutoMealEntry(tx, date), bufferKcal)) return;
    if (!isNewWish && (await hadAutoMealEntry(tx, date))) return;
    if (bufferKcal > 0) {
      const macros = calcAutoBufferMacros(bufferKcal);
      await upsertAutoMealEntry(tx, { ...macros, date, food_name: name });
    } else {
      await deleteAutoMealEntry(tx, date);
    }
  });
}

/** The log keeps one decimal. */
function isAsWanted(entry: AutoMeal | null, bufferKcal: number): boolean {
  if (entry === null || bufferKcal <= 0) return entry === null && bufferKcal <= 0;
  const wanted = calcAutoBufferMacros(bufferKcal);
  const amounts = ["kcal", "protein_g", "fat_g", "carbs_g"] as const;
  return amounts.every((amount) => entry[amount] === fmt1(wanted[amount]));
}
