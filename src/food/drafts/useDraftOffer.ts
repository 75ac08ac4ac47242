import { useEffect, useState } from "react";
import { useDatabase } from "@/db/live/DatabaseProvider";
import { getDraftForTarget } from "@/db/tables/drafts";
import { logFailure } from "@/platform/logFailure";
import type { FormDraftRow } from "@/records/rows.types";
import { useSaveGuard } from "@/ui/forms/useSaveGuard";
import { useStableCallback } from "@/ui/useStableCallback";
import type { DraftWriter } from "./DraftWriter";
import { type DraftForm, useDraftAutosave } from "./useDraftAutosave";

interface DraftOfferOptions<Payload> extends Omit<DraftForm<Payload>, "onWrite" | "onClean"> {
  /** The record whose latest draft is offered; none before it has loaded. */
  lookupTargetId: string | null | undefined;
  parse: (draft: FormDraftRow) => Payload | null;
  /** Puts a draft into the form. */
  apply: (payload: Payload) => void;
  /**
   * The text that the form itself writes after `apply`: same keys, same order, same defaults. If it
   * differs, restoring a draft counts as an edit.
   */
  serialize?: (payload: Payload) => string;
}

export interface DraftOffer<Payload> {
  /** What the user may restore. */
  pendingDraft: FormDraftRow | null;
  /** Null for a damaged draft, too. */
  pendingPayload: Payload | null;
  /** For a form that was opened with a draft: goes on writing that one. It doesn't apply it. */
  setDraft: (draft: FormDraftRow) => void;
  restoreDraft: () => void;
  /** The form stays open. */
  discardDraft: () => Promise<void>;
  /** Discards what is offered, or else the form's own draft, and only then leaves. */
  discardDraftFlow: (leave: () => void) => Promise<void>;
  /** Whether there is anything to discard. */
  hasDraft: boolean;
  /** For what is saved into the database: its draft goes in the same transaction. */
  saveAndRemoveDraft: DraftWriter["saveAndRemoveDraft"];
  /** After a completed save, before the form is left. Never fails, since the form closes anyway. */
  clearDraftOnSave: () => Promise<void>;
}

/**
 * Keeps what is typed into a form as a draft, and offers back what was left of the last time. The next
 * edit replaces that and ends the offer:
 *
 *     const offer = useDraftOffer({
 *       kind: "dish",
 *       targetId: dishId,
 *       lookupTargetId: dish?.id,
 *       getPayload: () => ({ name, tagId, ingredients }),
 *       isDirty,
 *       enabled: dish !== undefined,
 *       parse: ({ payload }) => parseDishDraftPayload(payload),
 *       apply: fillForm,
 *     });
 */
export function useDraftOffer<Payload>({
  lookupTargetId,
  parse,
  apply,
  serialize = JSON.stringify,
  ...form
}: DraftOfferOptions<Payload>): DraftOffer<Payload> {
  const db = useDatabase();
  const [pending, setPending] = useState<ParsedDraft<Payload> | null>(null);
  const [hasWorkingDraft, setHasWorkingDraft] = useState(false);
  const { kind, isDirty, enabled } = form;
  const writer = useDraftAutosave({
    ...form,
    onWrite: () => setPending(null),
    onClean: () => setHasWorkingDraft(false),
  });

  /** Null when the form has begun a draft of its own. */
  const parseAndAdopt = (draft: FormDraftRow): ParsedDraft<Payload> | null => {
    const payload = parse(draft);
    const text = payload === null ? draft.payload : serialize(payload);
    return writer.adopt(draft.id, text) ? { draft, payload } : null;
  };
  const offer = useStableCallback((draft: FormDraftRow) => setPending(parseAndAdopt(draft)));

  useEffect(() => {
    if (!lookupTargetId) return;
    let isCurrent = true;
    getDraftForTarget(db, kind, lookupTargetId)
      .then((draft) => {
        if (draft && isCurrent) offer(draft);
      })
      .catch(logFailure("getDraftForTarget"));
    return () => {
      isCurrent = false;
    };
  }, [db, kind, lookupTargetId, offer]);

  const { save: discard } = useSaveGuard(async (leave: (() => void) | null) => {
    if (leave && !pending) {
      await writer.discardAndExit();
      return leave;
    }
    await writer.discard();
    setPending(null);
    setHasWorkingDraft(false);
    return false;
  });

  return {
    pendingDraft: pending?.draft ?? null,
    pendingPayload: pending?.payload ?? null,
    setDraft: (draft) => setHasWorkingDraft(parseAndAdopt(draft) !== null),
    restoreDraft: () => {
      if (!pending) return;
      if (pending.payload !== null) apply(pending.payload);
      setHasWorkingDraft(true);
      setPending(null);
    },
    discardDraft: () => discard(null),
    discardDraftFlow: discard,
    hasDraft: hasWorkingDraft || pending !== null || (enabled && isDirty),
    saveAndRemoveDraft: (save) => writer.saveAndRemoveDraft(save),
    clearDraftOnSave: () => writer.clearOnSave().catch(logFailure("clearDraftOnSave")),
  };
}

interface ParsedDraft<Payload> {
  draft: FormDraftRow;
  payload: Payload | null;
}
