import { insertDraftRow } from "@/db/rows/insertRows";
import { softDelete } from "@/db/rows/softDelete";
import type { Database, RunResult } from "@/platform/database/database.types";
import type { FormDraftRow } from "@/records/rows.types";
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
): Promise<string> {
  const draftId = id ?? newId();
  const draft = { id: draftId, kind, target_id: targetId, payload };
  await insertDraftRow(db, draft, { onConflict: { set: "payload = excluded.payload" } });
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
