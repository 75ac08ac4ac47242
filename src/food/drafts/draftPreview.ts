import type { DishDraftPayload, EntryDraftPayload, LogDishDraftPayload } from "./draftPayloads";

/** A draft beside what is saved, which is null for a new record. */
export type DraftPreview =
  | { kind: "entry"; saved: PreviewedEntry | null; draft: PreviewedEntry }
  | { kind: "dish"; saved: DishDraftPayload | null; draft: DishDraftPayload }
  | { kind: "log-dish"; saved: PreviewedDishLog; draft: LogDishDraftPayload };

/** The optional ones never count as a change. */
export type PreviewedEntry = Omit<EntryDraftPayload, UncomparedKey> &
  Partial<Pick<EntryDraftPayload, UncomparedKey>>;

type UncomparedKey = "library" | "barcode" | "kcalFromImport";

/** A dish as it would be logged without the draft. */
export interface PreviewedDishLog {
  /** The date that the screen was opened with. */
  logDate: string;
  ingredients: readonly { id: string; name: string; weight: string }[];
}
