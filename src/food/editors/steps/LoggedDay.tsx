import { createContext, type ReactNode, useContext } from "react";
import { type DayImpactBase, useDayImpactBase } from "@/diet/targets/useDayImpactBase";
import type { Totals } from "@/records/totals";
import { useHeld } from "@/ui/useHeld";

const DayContext = createContext<DayImpactBase | null>(null);

interface LoggedDayProps {
  date: string;
  /** What the day holds doesn't count this entry. */
  editedEntryId?: string;
  isSaving: boolean;
  children: ReactNode;
}

/**
 * Reads the day on which a wizard logs while the user is still busy with the food. What it has read
 * draws nothing again but the summary:
 *
 *     <LoggedDay date={date} isSaving={isSaving}>{wizard}</LoggedDay>
 *     <Step4Summary calculated={totals} impact={useDayImpact(totals)} />
 */
export function LoggedDay({ date, editedEntryId, ...props }: LoggedDayProps) {
  return <HeldDay {...props} day={useDayImpactBase(date, editedEntryId)} />;
}

/** Once it is saved, the day holds the food too: until the wizard has gone, it would count twice. */
function HeldDay({
  day,
  isSaving,
  children,
}: Pick<LoggedDayProps, "isSaving" | "children"> & { day: DayImpactBase }) {
  return <DayContext value={useHeld(day, isSaving)}>{children}</DayContext>;
}

/** What a food would do to the day of the wizard. */
export function useDayImpact(food: Totals) {
  const day = useContext(DayContext);
  if (!day) throw new Error("useDayImpact needs a LoggedDay above it");
  const { beforeKcal, targetKcal, beforeMacros: before, macroTargets: targets } = day;
  const macros = { before, entry: food, targets };
  return { beforeKcal, entryKcal: food.kcal, targetKcal, macros };
}
