import { intervalsActivityIdFromEntryId } from "@/records/intervalsEntryId";
import type { EntryRow } from "@/records/rows.types";
import {
  type IntervalsCredentials,
  useIntervalsConnection,
} from "@/training/intervals/useIntervalsConnection";

export interface ActivityOnPlatform extends IntervalsCredentials {
  activityId: string;
}

/** What the training platform knows an entry by; null when it doesn't, or can't be asked. */
export function useActivityOnPlatform(entry: EntryRow | null): ActivityOnPlatform | null {
  const { credentials } = useIntervalsConnection();
  const activityId = activityIdOf(entry);
  return credentials && activityId ? { ...credentials, activityId } : null;
}

/** Also without a connection to the platform. */
export function activityIdOf(entry: EntryRow | null): string | null {
  return entry?.source === "intervals_icu" ? intervalsActivityIdFromEntryId(entry.id) : null;
}
