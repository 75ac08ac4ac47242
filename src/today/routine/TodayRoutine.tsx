import { useIsFocused } from "expo-router";
import { useEffect } from "react";
import { useToday } from "@/diet/day/useToday";
import { useUIStore } from "@/diet/day/useUIStore";
import { useProfile } from "@/diet/profile/useProfile";
import { useProfileStore } from "@/diet/profile/useProfileStore";
import type { DayFigures } from "@/today/figures/calcDayFigures";
import { isRecoveryEndDue } from "@/today/modes/isRecoveryEndDue";
import { RaceModeModal } from "@/today/modes/RaceModeModal";
import { RecoveryEndModal } from "@/today/modes/RecoveryEndModal";
import { keepRecoveryPatch, recoveryAfterRacePatch } from "@/today/modes/recoveryPatches";
import { useAutoMeal } from "./useAutoMeal";

interface TodayRoutineProps {
  /** That of the figures. */
  date: string;
  figures: DayFigures;
}

/**
 * What the Today screen does by itself while it shows today: it keeps the automatic meal, and asks
 * one question at a time, never over another screen.
 */
export function TodayRoutine({ date, figures }: TodayRoutineProps) {
  const { isHardRaceDay, burnedKcal, autoMealEntry } = figures;
  const today = useCertainToday(date);
  const isFocused = useIsFocused();
  const { profile, update } = useProfile();
  const answeredDate = useUIStore((state) => state.raceModalDismissedDate);
  const setAnsweredDate = useUIStore((state) => state.setRaceModalDismissedDate);

  useAutoMeal({
    today,
    bufferKcal: isHardRaceDay ? 0 : (profile.auto_buffer_kcal ?? 0),
    entry: autoMealEntry,
  });

  // Should today become a hard race day anew, it is asked again.
  useEffect(() => {
    if (today !== null && !isHardRaceDay && answeredDate === today) setAnsweredDate(null);
  }, [today, isHardRaceDay, answeredDate, setAnsweredDate]);

  const isAsking = today !== null && isFocused;
  const asksAboutRace = isAsking && isHardRaceDay && answeredDate !== today;
  const asksAboutRecovery = isAsking && !asksAboutRace && isRecoveryEndDue(profile, today);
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
        visible={asksAboutRecovery}
        recoveryDays={profile.recovery_days ?? 0}
        onKeep={async () => {
          if (today !== null) await update(keepRecoveryPatch(today));
        }}
        onResume={() => update({ recovery_mode_active: false })}
      />
    </>
  );
}

/** Today's date while the figures are today's and certain: null from when another day is asked for. */
function useCertainToday(date: string): string | null {
  const today = useToday();
  const isAskedFor = useUIStore((state) => state.currentDate === date);
  // Until then the profile holds nothing but defaults.
  const isProfileLoaded = useProfileStore((state) => state.initialized);
  return date === today && isAskedFor && isProfileLoaded ? today : null;
}
