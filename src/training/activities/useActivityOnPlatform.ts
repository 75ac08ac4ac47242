import type { EntryRow } from "@/records/rows.types";
import { intervalsActivityIdFromEntryId } from "@/training/intervals/intervalsEntryId";
import {
  type IntervalsCredentials,
  useIntervalsConnection,
} from "@/training/intervals/useIntervalsConnection";

export interface ActivityOnPlatform extends IntervalsCredentials {
  activityId: string;
}

/** What the training platform knows an entry by; null when it doesn't, or can't be asked. */
export function useActivityOnPlatform(
  entry: Pick<EntryRow, "id" | "source"> | null,
): ActivityOnPlatform | null {
  const { credentials } = useIntervalsConnection();
  const activityId =
    entry?.source === "intervals_icu" ? intervalsActivityIdFromEntryId(entry.id) : null;
  return credentials && activityId ? { ...credentials, activityId } : null;
}
