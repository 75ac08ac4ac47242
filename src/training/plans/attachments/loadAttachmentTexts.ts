import { truncateForPrompt } from "@/ai/prompts/truncateForPrompt";
import { files } from "@/platform/files/files";
import { logFailure } from "@/platform/logFailure";
import { parseList } from "@/values/parseList";
import { isObject } from "@/values/parseObject";
import type { LoadedAttachments, PlanAttachmentMeta } from "./attachment.types";
import { classifyAttachment } from "./attachmentKind";
import { gpxToSummary, MAX_ATTACHMENT_TEXT_CHARS } from "./gpxToSummary";
import { isSafeAttachmentName, planFolder } from "./planFolder";

type SkipReason = LoadedAttachments["skipped"][number]["reason"];

/** The files that a plan's row names in `attachments_json`. */
export function parseAttachments(attachmentsJson: string | null): PlanAttachmentMeta[] {
  return parseList(attachmentsJson).map((entry) => {
    const { name, mime, size } = isObject(entry) ? entry : {};
    return {
      name: typeof name === "string" ? name : "",
      mime: typeof mime === "string" ? mime : "",
      size: typeof size === "number" ? size : 0,
    };
  });
}

/**
 * Reads a plan's files for the coach, each time anew. Only their list travels with backups and syncs,
 * so they may be missing here.
 */
export async function loadAttachmentTexts(
  planId: string,
  entries: readonly PlanAttachmentMeta[],
): Promise<LoadedAttachments> {
  const loaded: LoadedAttachments = { attachments: [], skipped: [] };
  for (const entry of entries) {
    const { name } = entry;
    const result = await readEntry(planFolder(planId), entry);
    if ("skipped" in result) loaded.skipped.push({ name, reason: result.skipped });
    else if (result.text) loaded.attachments.push({ name, text: result.text });
  }
  return loaded;
}

async function readEntry(
  folder: string | null,
  { name, mime }: PlanAttachmentMeta,
): Promise<{ text: string } | { skipped: SkipReason }> {
  if (!folder || !isSafeAttachmentName(name)) return { skipped: "unreadable" };
  const kind = classifyAttachment(name, mime);
  if (kind === "pdf") return { skipped: "pdf" };
  if (kind === null) return { skipped: "unreadable" };
  try {
    const text = await files.readText("documents", `${folder}/${name}`);
    if (text === null) return { skipped: "missing" };
    return {
      text:
        kind === "gpx"
          ? gpxToSummary(text, name)
          : truncateForPrompt(text, MAX_ATTACHMENT_TEXT_CHARS),
    };
  } catch (error) {
    logFailure("Reading an attachment")(error);
    return { skipped: "unreadable" };
  }
}
