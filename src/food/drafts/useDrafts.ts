import { useCallback, useMemo } from "react";
import { useLiveRead } from "@/db/live/useLiveRead";
import { listDrafts } from "@/db/tables/drafts";
import type { Database } from "@/platform/database/database.types";
import type { FormDraftRow } from "@/records/rows.types";
import { type DraftSummary, summarizeDraft } from "./summarizeDraft";

interface Drafts {
  /** Of new records, the latest first. */
  newDrafts: DraftSummary[];
  /** The records with unsaved edits. */
  editTargetIds: ReadonlySet<string>;
  reload: () => Promise<void>;
}

const NO_DRAFTS: DraftSummary[] = [];

/** The drafts of one kind. They follow the database, and what couldn't be read stays as it was. */
export function useDrafts(kind: FormDraftRow["kind"]): Drafts {
  const read = useCallback(
    async (db: Database) => (await listDrafts(db, kind)).map(summarizeDraft),
    [kind],
  );
  const { value: drafts = NO_DRAFTS, reload } = useLiveRead(read);
  return useMemo(
    () => ({
      newDrafts: drafts.filter(({ targetId }) => !targetId),
      editTargetIds: new Set(drafts.flatMap(({ targetId }) => targetId || [])),
      reload,
    }),
    [drafts, reload],
  );
}
