/** An imported activity is an entry with an id of its own. */
const ID_PREFIX = "intervals-";

export function intervalsEntryId(activityId: string): string {
  return ID_PREFIX + activityId;
}

/** Null for an entry that is no imported activity. */
export function intervalsActivityIdFromEntryId(entryId: string): string | null {
  if (!entryId.startsWith(ID_PREFIX)) return null;
  return entryId.slice(ID_PREFIX.length) || null;
}
