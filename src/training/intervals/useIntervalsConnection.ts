import { useProfile } from "@/diet/profile/useProfile";

interface IntervalsConnection {
  apiKey: string | null;
  athleteId: string | null;
  /** Both are there. */
  connected: boolean;
}

/** What the profile knows of the user's account on intervals.icu. */
export function useIntervalsConnection(): IntervalsConnection {
  const { profile } = useProfile();
  const apiKey = profile.intervals_icu_api_key || null;
  const athleteId = profile.intervals_icu_athlete_id || null;
  return { apiKey, athleteId, connected: apiKey !== null && athleteId !== null };
}
