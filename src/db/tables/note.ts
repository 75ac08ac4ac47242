import { insertNoteRow } from "@/db/rows/insertRows";
import type { Database, RunResult } from "@/platform/database/database.types";
import type { NoteRow } from "@/records/rows.types";

export function getNote(db: Database): Promise<NoteRow | null> {
  return db.first("SELECT * FROM note WHERE id = 1 AND deleted_at IS NULL");
}

/** Replaces the whole note, except for its owner. */
export function upsertNote(db: Database, body: string | null): Promise<RunResult> {
  const set = `body = excluded.body, synced_at = NULL,
    user_id = coalesce(user_id, excluded.user_id)`;
  return insertNoteRow(db, { body }, { onConflict: { set } });
}
