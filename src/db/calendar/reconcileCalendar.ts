import { insertEventRow } from "@/db/rows/insertRows";
import { softDelete } from "@/db/rows/softDelete";
import { updateRow } from "@/db/rows/updateRow";
import type { Database } from "@/platform/database/database.types";
import type { EventTableRow } from "@/records/rows.types";
import { syncSessionDoneEntry } from "./sessionDoneEntry";

export interface ReconcileCounts {
  added: number;
  updated: number;
  removed: number;
}

interface Calendar<Item> {
  kind: EventTableRow["kind"];
  items: readonly Item[];
  /** The first day that the calendar covers; earlier rows are not missing from it. */
  from?: string;
  toColumns: (item: Item, stored: EventTableRow | undefined) => CalendarColumns;
}

interface CalendarColumns {
  /** What the training platform decides. */
  synced: Partial<EventTableRow> & Pick<EventTableRow, "name" | "date">;
  /** What is the user's to change, until the row is deleted. */
  initial?: Partial<EventTableRow>;
}

/**
 * Brings the stored races, or sessions, of the training platform in step with its calendar. Rows
 * that are in step are not written, or the next sync would send them.
 */
export function reconcileCalendar<Item extends { id: string }>(
  db: Database,
  calendar: Calendar<Item>,
): Promise<ReconcileCounts> {
  const items = new Map(calendar.items.map((item) => [item.id, item]));
  const intervalsIds = JSON.stringify([...items.keys()]);

  return db.transaction(async (tx) => {
    const rows = await tx.all<EventTableRow>(
      "SELECT * FROM events WHERE id IN (SELECT 'intervals:' || value FROM json_each(?))",
      [intervalsIds],
    );
    const stored = new Map(rows.map((row) => [row.id, row]));

    const counts = { added: 0, updated: 0 };
    for (const item of items.values()) {
      const change = await writeItem(tx, calendar, item, stored.get(`intervals:${item.id}`));
      if (change) counts[change]++;
    }

    const { changes: removed } = await softDelete(
      tx,
      "events",
      `source = 'intervals' AND kind = ? AND date >= ? AND deleted_at IS NULL
       AND ifnull(intervals_id, '') NOT IN (SELECT value FROM json_each(?))`,
      [calendar.kind, calendar.from ?? "", intervalsIds],
    );
    return { ...counts, removed };
  });
}

async function writeItem<Item extends { id: string }>(
  tx: Database,
  { kind, toColumns }: Calendar<Item>,
  item: Item,
  stored: EventTableRow | undefined,
): Promise<"added" | "updated" | null> {
  const { synced, initial } = toColumns(item, stored);
  const newRow = {
    ...synced,
    ...initial,
    id: `intervals:${item.id}`,
    intervals_id: item.id,
    source: "intervals",
    kind,
    is_race: kind === "event",
  } as const;
  if (!stored) {
    await insertEventRow(tx, newRow);
    return "added";
  }
  if (stored.kind !== kind) {
    // The platform turns workouts into races, and back, under the same id.
    await insertEventRow(tx, { ...newRow, user_id: stored.user_id }, { onConflict: "replace" });
    await syncSessionDoneEntry(tx, stored.id);
    return "updated";
  }
  const columns = stored.deleted_at ? { ...synced, ...initial, deleted_at: null } : synced;
  if (isInStep(stored, columns)) return null;
  await updateRow(tx, "events", stored.id, columns);
  return "updated";
}

function isInStep(stored: EventTableRow, columns: Partial<EventTableRow>): boolean {
  return (Object.keys(columns) as (keyof EventTableRow)[]).every(
    (column) => stored[column] === columns[column],
  );
}
