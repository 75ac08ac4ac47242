import { useDaySessions } from "@/diet/day/useDaySessions";
import type { Profile } from "@/records/profile";
import type { EffectiveTarget, EffectiveTargetInputs } from "./calcEffectiveTarget";
import { useEffectiveTarget } from "./useEffectiveTarget";

export function useEffectiveTargetKcal(
  date: string,
  profile: Profile,
  override: EffectiveTargetInputs["override"],
  entries: EffectiveTargetInputs["entries"],
): EffectiveTarget {
  const { sessions } = useDaySessions(date);
  return useEffectiveTarget({ date, profile, override, entries, sessions });
}
