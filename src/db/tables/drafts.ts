import { softDelete } from "@/db/rows/softDelete";
import type { Database, RunResult } from "@/platform/database/database.types";
import type { FormDraftRow } from "@/records/rows.types";
import { nowIso } from "@/values/dates";
import { newId } from "@/values/newId";

type DraftKind = FormDraftRow["kind"];

interface DraftToSave {
  /** Left out for the first write of a form. */
  id?: string | null;
  kind: DraftKind;
  /** The record that the form edits; null for a new one. */
  targetId: string | null;
  /** JSON text. */
  payload: string;
}

/** Gives the id for the form's next write. A discarded draft that is written again is live again. */
export async function upsertDraft(
  db: Database,
  { id, kind, targetId, payload }: DraftToSave,
  userId: string | null,
): Promise<string> {
  const draftId = id ?? newId();
  const now = nowIso();
  await db.run(
    `INSERT INTO drafts (id, kind, target_id, payload, created_at, user_id, updated_at)
     VALUES (?, ?, ?, ?, ?, ?, ?)
     ON CONFLICT (id) DO UPDATE SET payload = excluded.payload, updated_at = excluded.updated_at,
       deleted_at = NULL`,
    [draftId, kind, targetId, payload, now, userId, now],
  );
  return draftId;
}

/** The latest one; drafts of new records are never found. */
export function getDraftForTarget(
  db: Database,
  kind: DraftKind,
  targetId: string | null,
): Promise<FormDraftRow | null> {
  return db.first(
    `SELECT * FROM drafts WHERE kind = ? AND target_id = ? AND deleted_at IS NULL
     ORDER BY updated_at DESC, rowid DESC LIMIT 1`,
    [kind, targetId],
  );
}

export function getDraftById(db: Database, id: string): Promise<FormDraftRow | null> {
  return db.first("SELECT * FROM drafts WHERE id = ? AND deleted_at IS NULL", [id]);
}

/** The latest first. */
export function listDrafts(db: Database, kind: DraftKind): Promise<FormDraftRow[]> {
  return db.all(
    `SELECT * FROM drafts WHERE kind = ? AND deleted_at IS NULL
     ORDER BY updated_at DESC, rowid DESC`,
    [kind],
  );
}

export function getDeletedDrafts(db: Database): Promise<FormDraftRow[]> {
  return db.all("SELECT * FROM drafts WHERE deleted_at IS NOT NULL");
}

export function discardDraft(db: Database, id: string): Promise<RunResult> {
  return softDelete(db, "drafts", "id = ? AND deleted_at IS NULL", [id]);
}

const IS_LIVE_OF_KINDS = "kind IN (SELECT value FROM json_each(?)) AND deleted_at IS NULL";

export function discardDraftsForTarget(
  db: Database,
  kinds: readonly DraftKind[],
  targetId: string,
): Promise<RunResult> {
  const kindList = JSON.stringify(kinds);
  return softDelete(db, "drafts", `${IS_LIVE_OF_KINDS} AND target_id = ?`, [kindList, targetId]);
}

/** Drafts of new records stay. */
export function discardEditDrafts(db: Database, kinds: readonly DraftKind[]): Promise<RunResult> {
  const kindList = JSON.stringify(kinds);
  return softDelete(db, "drafts", `${IS_LIVE_OF_KINDS} AND target_id IS NOT NULL`, [kindList]);
}
