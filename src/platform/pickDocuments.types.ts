/** A copy of what the user chose; who has read it deletes it. */
export interface PickedDocument {
  /** For `files.copyIn`. */
  uri: string;
  name: string;
  mimeType: string | null;
  sizeBytes: number | null;
}

interface PickDocumentsOptions {
  /** The MIME types to offer. */
  types: readonly string[];
  /** More than one may be chosen. */
  multiple?: boolean;
}

/** None when the user chooses nothing. */
export type PickDocuments = (options: PickDocumentsOptions) => Promise<PickedDocument[]>;
