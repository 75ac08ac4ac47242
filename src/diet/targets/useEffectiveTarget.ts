import { useMemo } from "react";
import { useDeficitPhases } from "@/diet/cut/useDeficitPhases";
import { useToday } from "@/diet/day/useToday";
import {
  calcEffectiveTarget,
  type EffectiveTargetDetails,
  type EffectiveTargetInputs,
} from "./calcEffectiveTarget";
import { useCarryOverKcal } from "./useCarryOverKcal";
import { usePlannedKcalStore } from "./usePlannedKcalStore";

type LoadedDay = Pick<
  EffectiveTargetInputs,
  "date" | "profile" | "override" | "entries" | "sessions"
>;

interface ShownTarget extends EffectiveTargetDetails {
  /** What else goes into the targets is still being read. */
  loading: boolean;
}

/** The targets of a day with all that went into them, for a screen that has loaded the day. */
export function useEffectiveTarget(day: LoadedDay): ShownTarget {
  const { date, profile, override, entries, sessions } = day;
  const today = useToday();
  const phases = useDeficitPhases();
  const countPlannedKcal = usePlannedKcalStore((state) => state.enabled);

  const inputs = useMemo(
    () => ({ date, profile, override, entries, sessions, today, phases, countPlannedKcal }),
    [date, profile, override, entries, sessions, today, phases, countPlannedKcal],
  );
  const base = useMemo(() => calcEffectiveTarget(inputs), [inputs]);
  const { carryOverKcal, loading } = useCarryOverKcal({
    date,
    profile,
    baseTargetKcal: base.targets.kcalTarget,
    rmr: base.targets.rmr,
    deficitKcal: base.deficitKcal,
    isTrainingDay: base.isTrainingDay,
    hasOverride: override !== null,
  });
  return useMemo(() => {
    const target = carryOverKcal === 0 ? base : calcEffectiveTarget(inputs, carryOverKcal);
    return { ...target, loading };
  }, [base, inputs, carryOverKcal, loading]);
}
