import { insertEventRow } from "@/db/rows/insertRows";
import type { Database } from "@/platform/database/database.types";
import type { EventTableRow } from "@/records/rows.types";
import type { SessionMetrics } from "@/records/sessionMetrics";

/** Stores a run on 5 March 2024, or what the row says instead. */
export async function addEvent(
  db: Database,
  { id, deleted_at = null, ...row }: Partial<EventTableRow> & Pick<EventTableRow, "id">,
): Promise<void> {
  await insertEventRow(db, { id, name: "Run", date: "2024-03-05", ...row });
  if (deleted_at) await db.run("UPDATE events SET deleted_at = ? WHERE id = ?", [deleted_at, id]);
}

export function addSession(
  db: Database,
  id: string,
  metrics: SessionMetrics = {},
  row: Partial<EventTableRow> = {},
): Promise<void> {
  return addEvent(db, { id, kind: "session", event_json: JSON.stringify(metrics), ...row });
}
