import { useIsFocused } from "expo-router";
import { useEffect } from "react";
import { useUIStore } from "@/diet/day/useUIStore";
import { useProfile } from "@/diet/profile/useProfile";
import { isRecoveryEndDue } from "@/today/modes/isRecoveryEndDue";
import { RaceModeModal } from "@/today/modes/RaceModeModal";
import { RecoveryEndModal } from "@/today/modes/RecoveryEndModal";
import { recoveryAfterRacePatch } from "@/today/modes/recoveryPatches";

interface DayPromptsProps {
  /** Null while another day is shown, or while it isn't certain what today holds. */
  today: string | null;
  isHardRaceDay: boolean;
  burnedKcal: number;
}

/** What the Today screen asks by itself, one question at a time, and never over another screen. */
export function DayPrompts({ today, isHardRaceDay, burnedKcal }: DayPromptsProps) {
  const isFocused = useIsFocused();
  const { profile, update } = useProfile();
  const answeredDate = useUIStore((state) => state.raceModalDismissedDate);
  const setAnsweredDate = useUIStore((state) => state.setRaceModalDismissedDate);

  // Should today become a hard race day anew, it is asked again.
  useEffect(() => {
    if (today !== null && !isHardRaceDay && answeredDate === today) setAnsweredDate(null);
  }, [today, isHardRaceDay, answeredDate, setAnsweredDate]);

  const isAsking = today !== null && isFocused;
  const asksAboutRace = isAsking && isHardRaceDay && answeredDate !== today;
  return (
    <>
      <RaceModeModal
        visible={asksAboutRace}
        burnedKcal={burnedKcal}
        onDismiss={() => setAnsweredDate(today)}
        onEnableRecovery={async (days) => {
          if (today !== null) await update(recoveryAfterRacePatch(today, days));
        }}
      />
      <RecoveryEndModal
        visible={isAsking && !asksAboutRace && isRecoveryEndDue(profile, today)}
        recoveryDays={profile.recovery_days ?? 0}
        onKeep={() => update({ recovery_last_reprompt_date: today })}
        onResume={() => update({ recovery_mode_active: false })}
      />
    </>
  );
}
