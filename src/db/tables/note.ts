import type { Database, RunResult } from "@/platform/database/database.types";
import type { NoteRow } from "@/records/rows.types";

export function getNote(db: Database): Promise<NoteRow | null> {
  return db.first("SELECT * FROM note WHERE id = 1 AND deleted_at IS NULL");
}

/** Replaces the whole note, except for its owner. */
export function upsertNote(
  db: Database,
  body: string | null,
  updatedAt: string,
  userId: string | null = null,
): Promise<RunResult> {
  return db.run(
    `INSERT INTO note (id, body, updated_at, user_id) VALUES (1, ?, ?, ?)
     ON CONFLICT (id) DO UPDATE SET body = excluded.body, updated_at = excluded.updated_at,
       user_id = coalesce(user_id, excluded.user_id), synced_at = NULL, deleted_at = NULL`,
    [body, updatedAt, userId],
  );
}
