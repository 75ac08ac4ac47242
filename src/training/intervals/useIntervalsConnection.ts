import { useProfile } from "@/diet/profile/useProfile";

export interface IntervalsCredentials {
  apiKey: string;
  athleteId: string;
}

interface IntervalsConnection {
  apiKey: string | null;
  athleteId: string | null;
  /** Both are there. */
  connected: boolean;
  /** The two together; null while one is missing. */
  credentials: IntervalsCredentials | null;
}

/** What the profile knows of the user's account on intervals.icu. */
export function useIntervalsConnection(): IntervalsConnection {
  const { profile } = useProfile();
  const apiKey = profile.intervals_icu_api_key || null;
  const athleteId = profile.intervals_icu_athlete_id || null;
  const credentials = apiKey && athleteId ? { apiKey, athleteId } : null;
  return { apiKey, athleteId, connected: credentials !== null, credentials };
}
