import { useMemo } from "react";
import { useDeficitPhases } from "@/diet/cut/useDeficitPhases";
import { useToday } from "@/diet/day/useToday";
import { useProfileStore } from "@/diet/profile/useProfileStore";
import { useEffectiveTarget } from "@/diet/targets/useEffectiveTarget";
import { calcDayFigures } from "./calcDayFigures";
import type { ShownDay } from "./useShownDay";
import { useSimulationTotals } from "./useSimulationTotals";

/** The day's figures with what they are made of. */
export function useDayFigures(day: ShownDay) {
  const { date, entries, sessions, target: override } = day;
  const isToday = date === useToday();
  const profile = useProfileStore((state) => state.profile);
  const phases = useDeficitPhases();
  const target = useEffectiveTarget({ date, profile, override, entries, sessions });
  const preview = useSimulationTotals(isToday);
  const figures = useMemo(
    () => calcDayFigures({ day, target, profile, phases, preview }),
    [day, target, profile, phases, preview],
  );
  return { isToday, profile, target, figures };
}
