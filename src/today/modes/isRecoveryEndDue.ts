import { isPreEventExpired } from "@/diet/modes/windowModes";
import type { Profile } from "@/records/profile";

/** Whether to ask, once a day, if a recovery whose days are over shall end. */
export function isRecoveryEndDue(profile: Profile, today: string): boolean {
  const { recovery_mode_active, recovery_end_date, recovery_last_reprompt_date } = profile;
  return (
    recovery_mode_active &&
    recovery_end_date !== null &&
    recovery_end_date < today &&
    recovery_last_reprompt_date !== today &&
    // Another recovery may be about to follow that event.
    !isPreEventExpired(profile, today)
  );
}
