import { createContext, type ReactNode, useContext } from "react";
import { type DayImpactBase, useDayImpactBase } from "@/diet/targets/useDayImpactBase";
import type { Totals } from "@/records/macros.types";

const DayContext = createContext<DayImpactBase | null>(null);

interface LoggedDayProps {
  date: string;
  /** What the day holds doesn't count this entry. */
  editedEntryId?: string;
  children: ReactNode;
}

/**
 * Reads the day on which a wizard logs while the user is still busy with the food. What it has read
 * draws nothing again but the summary:
 *
 *     <LoggedDay date={date}>{wizard}</LoggedDay>
 *     <Step4Summary {...useDayImpact(totals)} calculated={totals} />
 */
export function LoggedDay({ date, editedEntryId, children }: LoggedDayProps) {
  const day = useDayImpactBase(date, editedEntryId);
  return <DayContext value={day}>{children}</DayContext>;
}

/** What a food would do to the day of the wizard. */
export function useDayImpact(food: Totals) {
  const day = useContext(DayContext);
  if (!day) throw new Error("useDayImpact needs a LoggedDay above it");
  const { beforeKcal, targetKcal, beforeMacros: before, macroTargets: targets } = day;
  const impactMacros = { before, entry: food, targets };
  return { beforeKcal, entryKcal: food.kcal, targetKcal, impactMacros };
}
