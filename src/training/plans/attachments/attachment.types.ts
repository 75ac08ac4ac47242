/** A file of a plan, as the plan's row names it. The file itself stays on the phone that has it. */
export interface PlanAttachmentMeta {
  /** Its name in the plan's folder. */
  name: string;
  /** Its MIME type. */
  mime: string;
  /** Bytes. */
  size: number;
}

/** A file of a plan that is being made. */
export interface PlanAttachment extends PlanAttachmentMeta {
  uri: string;
}

/** What the coach reads of a file. */
export interface PromptAttachment {
  name: string;
  text: string;
}

export interface LoadedAttachments {
  attachments: PromptAttachment[];
  /** The files that could not be used. */
  skipped: { name: string; reason: "pdf" | "unreadable" | "missing" }[];
}
