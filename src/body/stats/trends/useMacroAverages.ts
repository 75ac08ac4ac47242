import { useMemo } from "react";
import { useDeficitPhases } from "@/diet/cut/useDeficitPhases";
import { buildAnalysisDays } from "@/diet/targets/buildAnalysisDays";
import type { Profile } from "@/records/profile";
import type { RangeStats } from "../useRangeStats";
import { averageMacros, type MacroAverages } from "./averageMacros";

export function useMacroAverages(
  { days, stats, overrides }: RangeStats,
  profile: Profile,
): MacroAverages | null {
  const phases = useDeficitPhases();
  return useMemo(() => {
    const dates = days.map(({ date }) => date);
    return averageMacros(buildAnalysisDays(dates, profile, stats, overrides, phases));
  }, [days, profile, stats, overrides, phases]);
}
