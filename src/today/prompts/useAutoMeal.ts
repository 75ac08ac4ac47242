import { useEffect } from "react";
import { useTranslation } from "react-i18next";
import { useDatabase } from "@/db/DatabaseProvider";
import { deleteAutoMealEntry, getAutoMealEntry, upsertAutoMealEntry } from "@/db/entries";
import { calcAutoBufferMacros } from "@/diet/targets/calcAutoBufferMacros";
import { getAccountId } from "@/platform/accountId";
import type { Database } from "@/platform/database/database.types";
import { logFailure } from "@/platform/logFailure";
import type { Macros } from "@/records/rows.types";
import { fmt1 } from "@/values/numbers";
import { Turns } from "@/values/Turns";

interface AutoMealOptions {
  /** Null while it isn't certain that today is shown as it is. */
  today: string | null;
  bufferKcal: number;
  /** What today's log holds. */
  entry: AutoMeal | null;
}

type AutoMeal = Omit<Macros, "fiber_g">;

const turns = new Turns();

/** Keeps the entry for what nobody logs as the profile wants it, on today alone. */
export function useAutoMeal({ today, bufferKcal, entry }: AutoMealOptions): void {
  const db = useDatabase();
  const { t } = useTranslation();
  const name = t("autoMeal.entryName");
  const isDue = today !== null && !isAsWanted(entry, bufferKcal);

  useEffect(() => {
    if (!isDue) return;
    let isNewest = true;
    turns
      .take(async () => {
        if (isNewest) await writeAutoMeal(db, today, bufferKcal, name);
      })
      .catch(logFailure("The entry for what nobody logs"));
    return () => {
      isNewest = false;
    };
  }, [db, isDue, today, bufferKcal, name]);
}

function writeAutoMeal(
  db: Database,
  date: string,
  bufferKcal: number,
  name: string,
): Promise<void> {
  return db.transaction(async (tx) => {
    if (isAsWanted(await getAutoMealEntry(tx, date), bufferKcal)) return;
    if (bufferKcal > 0) {
      const macros = calcAutoBufferMacros(bufferKcal);
      await upsertAutoMealEntry(tx, { ...macros, date, food_name: name, user_id: getAccountId() });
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
