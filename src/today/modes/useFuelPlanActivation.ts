import { useEffect } from "react";
import { useDatabase } from "@/db/live/DatabaseProvider";
import { listUpcomingEvents } from "@/db/tables/events";
import { useToday } from "@/diet/day/useToday";
import { pickDrivingEvent, planProfilePatch } from "@/diet/modes/pickDrivingEvent";
import { postEventRecoveryPatch } from "@/diet/modes/postEventRecoveryPatch";
import { isPreEventExpired } from "@/diet/modes/windowModes";
import { useProfileStore } from "@/diet/profile/useProfileStore";
import type { Database } from "@/platform/database/database.types";
import { logFailure } from "@/platform/logFailure";
import type { EventRecord } from "@/records/eventRecord";

/**
 * Ends pre-event mode once its event is over, and lets it follow the next event whose plan has begun.
 * One after the other: the next event would take the place of the last one and of its recovery.
 */
export function useFuelPlanActivation(events: readonly EventRecord[]): void {
  const db = useDatabase();
  const today = useToday();
  // Until then the profile holds nothing but defaults.
  const isLoaded = useProfileStore((state) => state.initialized);
  const { pre_event_active, pre_event_date, pre_event_tier } = useProfileStore(
    (state) => state.profile,
  );

  // biome-ignore lint/correctness/useExhaustiveDependencies: whatever changes the plan starts a run.
  useEffect(() => {
    if (!isLoaded) return;
    let isNewest = true;
    followEvents(db, today, () => isNewest).catch(logFailure("pre-event mode"));
    return () => {
      isNewest = false;
    };
  }, [db, today, isLoaded, events, pre_event_active, pre_event_date, pre_event_tier]);
}

async function followEvents(db: Database, today: string, isWanted: () => boolean): Promise<void> {
  const { update } = useProfileStore.getState();
  const currentProfile = () => useProfileStore.getState().profile;

  if (isPreEventExpired(currentProfile(), today)) {
    const recovery = postEventRecoveryPatch(currentProfile(), today);
    await update(db, { pre_event_active: false, ...recovery });
  }
  // The screen may still show the events as they were before somebody ended their plan.
  const events = await listUpcomingEvents(db, today);
  if (!isWanted()) return;
  const patch = planProfilePatch(pickDrivingEvent(events, today), currentProfile());
  if (patch) await update(db, patch);
}
