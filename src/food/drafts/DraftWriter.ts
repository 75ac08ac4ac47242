import { discardDraft, upsertDraft } from "@/db/tables/drafts";
import { i18n } from "@/i18n/i18n";
import type { Database } from "@/platform/database/database.types";
import { logFailure } from "@/platform/logFailure";
import type { FormDraftRow } from "@/records/rows.types";
import { showToast } from "@/ui/overlays/ToastHost";
import { newId } from "@/values/newId";
import { Turns } from "@/values/Turns";

/** A form as it is now. */
export interface WrittenForm {
  db: Database;
  kind: FormDraftRow["kind"];
  /** The record being edited; null for a new one. */
  targetId: string | null;
  /** Null while there is nothing to keep. */
  payload: string | null;
  /** Called at each write. */
  onWrite: () => void;
  /** Called when the form holds no edits any more and its draft goes. */
  onClean: () => void;
}

const DRAFT_AUTOSAVE_DEBOUNCE_MS = 500;

/**
 * Keeps the draft of one open form. Its writes reach the database one after another, and a discard
 * comes after them: a late write would bring the draft back.
 */
export class DraftWriter {
  private draftId: string | null = null;
  private lastWritten: string | null = null;
  /** Since the form was last clean. */
  private hasWritten = false;
  private isPaused = false;
  private isOver = false;
  private timer: ReturnType<typeof setTimeout> | undefined;
  private readonly turns = new Turns();

  constructor(public form: WrittenForm) {}

  /**
   * Goes on with a stored draft, whose payload the form would write as `text`: the next edit replaces
   * it. False if the form has a draft already.
   */
  adopt(id: string, text: string): boolean {
    if (this.draftId !== null) return false;
    this.draftId = id;
    // What the form already holds is no edit, such as a food that it was opened to add. If it holds
    // nothing, the restored draft is none either.
    this.lastWritten = this.form.payload ?? text;
    return true;
  }

  /** Writes the form once it has rested. */
  schedule(): void {
    clearTimeout(this.timer);
    if (this.form.payload === null) return;
    this.timer = setTimeout(() => this.flush(), DRAFT_AUTOSAVE_DEBOUNCE_MS);
  }

  flush(): void {
    clearTimeout(this.timer);
    const { db, kind, targetId, payload, onWrite } = this.form;
    if (this.isPaused || this.isOver) return;
    if (payload === null || payload === this.lastWritten) return;

    this.draftId ??= newId();
    const draft = { id: this.draftId, kind, targetId, payload };
    this.lastWritten = payload;
    this.hasWritten = true;
    onWrite();
    this.turns
      .take(() => upsertDraft(db, draft))
      .catch((error) => {
        logFailure("upsertDraft")(error);
        // The next chance writes it again.
        if (this.lastWritten === payload) this.lastWritten = null;
      });
  }

  /** The form is as it was opened: a draft that it has written meanwhile says nothing any more. */
  clean(): void {
    if (!this.hasWritten || this.isPaused || this.isOver) return;
    const { db, onClean } = this.form;
    const id = this.draftId;
    this.draftId = null;
    this.lastWritten = null;
    this.hasWritten = false;
    onClean();
    if (id !== null) this.turns.take(() => discardDraft(db, id)).catch(logFailure("discardDraft"));
  }

  /** The form goes away. */
  async close(): Promise<void> {
    if (this.isPaused || this.isOver) return;
    this.flush();
    if (!this.hasWritten) return;
    await this.turns.take(() => {});
    // Nothing was kept if the last write has failed.
    if (this.lastWritten === null) return;
    showToast(i18n.t(this.form.targetId ? "drafts.toast.savedEdit" : "drafts.toast.savedNew"));
  }

  /** The form stays open, and what it holds or gets becomes a new draft. */
  async discard(): Promise<void> {
    this.isPaused = true;
    try {
      await this.removeDraft();
    } finally {
      this.isPaused = false;
    }
    this.hasWritten = false;
    this.lastWritten = null;
    showToast(i18n.t("drafts.toast.discarded"));
  }

  /** Nothing is written from now on, unless this fails. */
  async discardAndExit(): Promise<void> {
    this.isOver = true;
    try {
      await this.removeDraft();
    } catch (error) {
      this.isOver = false;
      throw error;
    }
    showToast(i18n.t("drafts.toast.discarded"));
  }

  /** Saves what the form holds, and removes its draft, in one transaction. `clearOnSave` follows. */
  async saveAndRemoveDraft(save: (tx: Database) => Promise<void>): Promise<void> {
    const { db } = this.form;
    this.isPaused = true;
    try {
      // The turn comes first: a write that holds it may be waiting for the database.
      await this.turns.take(() =>
        db.transaction(async (tx) => {
          await save(tx);
          if (this.draftId === null) return;
          await discardDraft(tx, this.draftId).catch(logFailure("discardDraft"));
        }),
      );
    } finally {
      this.isPaused = false;
    }
  }

  /** What the form held is saved: nothing is written from now on. */
  async clearOnSave(): Promise<void> {
    this.isOver = true;
    await this.removeDraft();
  }

  private removeDraft(): Promise<void> {
    clearTimeout(this.timer);
    const { db } = this.form;
    return this.turns.take(async () => {
      if (this.draftId !== null) await discardDraft(db, this.draftId);
      this.draftId = null;
    });
  }
}
