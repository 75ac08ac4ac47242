import { useDaySessions } from "@/diet/day/useDaySessions";
import type { Profile } from "@/records/profile";
import type { EffectiveTarget, EffectiveTargetInputs } from "./calcEffectiveTarget";
import { useEffectiveTarget } from "./useEffectiveTarget";

export function useEffectiveTargetKcal(
  date: string,
  profile: Profile,
  override: EffectiveTargetInputs["override"],
  entries: EffectiveTargetInputs["entries"],
): EffectiveTarget & { loading: boolean } {
  const { sessions, loading } = useDaySessions(date);
  const target = useEffectiveTarget({ date, profile, override, entries, sessions });
  return { ...target, loading: loading || target.loading };
}
