import { addEntryRoute } from "@/food/editors/addEntryRoute";
import type { ShownEntry } from "@/today/figures/useShownDay";

interface EntryRouteOptions {
  /** Logs the same food once more in place of editing this entry. */
  locked: boolean;
  /** The day that is shown. */
  date: string;
}

export function buildEntryRoute(entry: ShownEntry, { locked, date }: EntryRouteOptions): string {
  const id = locked ? undefined : entry.id;
  return addEntryRoute(entry, { id, locked, tag: entry.tag_id, date });
}
