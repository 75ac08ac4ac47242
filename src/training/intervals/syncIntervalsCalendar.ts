import type { ReconcileCounts } from "@/db/calendar/reconcileCalendar";
import {
  getSessionSyncOldestISO,
  reconcileIntervalsSessions,
} from "@/db/calendar/reconcileIntervalsSessions";
import type { Database } from "@/platform/database/database.types";
import type { Profile } from "@/records/profile";
import { shiftDay } from "@/values/dates";
import { getCalendarWindow } from "./api/getCalendarWindow";
import { followStrays, readActivitiesAround } from "./followStrays";
import { listUnloggedPairs, listUnpairedActivities, logPairedActivities } from "./pairedActivities";
import { reconcileIntervalsEventsKeepingPlan } from "./reconcileIntervalsEvents";
import type { IntervalsCredentials } from "./useIntervalsConnection";

interface CalendarSync extends IntervalsCredentials {
  db: Database;
  today: string;
  profile: Profile;
  updateProfile: (patch: Partial<Profile>) => Promise<unknown>;
  /** A pull of activities that runs at the same time: what it logs isn't asked for again. */
  activitiesPull?: Promise<unknown> | null;
}

const DAYS_AHEAD = 400;

/** Brings the races and planned workouts in step with the platform's calendar. */
export async function syncIntervalsCalendar({
  db,
  apiKey,
  athleteId,
  today,
  profile,
  updateProfile,
  activitiesPull,
}: CalendarSync): Promise<ReconcileCounts> {
  const oldest = await getSessionSyncOldestISO(db, today);
  const newest = shiftDay(today, DAYS_AHEAD);
  const { races, sessions } = await getCalendarWindow(apiKey, athleteId, oldest, newest);
  await activitiesPull;
  const strays = await listUnpairedActivities(db, sessions);
  const pairs = await listUnloggedPairs(db, sessions);
  const activities = await readActivitiesAround({ apiKey, athleteId }, [...strays, ...pairs]);

  const upcoming = races.filter(({ date }) => date >= today);
  const ofRaces = await reconcileIntervalsEventsKeepingPlan(db, upcoming, profile, updateProfile);
  const ofSessions = await db.transaction(async (tx) => {
    await followStrays(tx, strays, activities);
    await logPairedActivities(tx, sessions, activities);
    return reconcileIntervalsSessions(tx, sessions, oldest);
  });
  return {
    added: ofRaces.added + ofSessions.added,
    updated: ofRaces.updated + ofSessions.updated,
    removed: ofRaces.removed + ofSessions.removed,
  };
}
