import { files } from "@/platform/files/files";
import { logFailure } from "@/platform/logFailure";
import { pickDocuments } from "@/platform/pickDocuments";
import type { PickedDocument } from "@/platform/pickDocuments.types";
import type { PlanAttachment } from "./attachment.types";
import { classifyAttachment } from "./attachmentKind";
import { planFolder, toStoredName } from "./planFolder";

export const MAX_ATTACHMENTS = 5;
export const MAX_ATTACHMENT_BYTES = 5 * 1024 * 1024;

type RejectReason = "unsupported" | "tooLarge" | "copyFailed";

export interface PickResult {
  added: PlanAttachment[];
  rejected: { name: string; reason: RejectReason }[];
}

/** Lets the user choose files and copies them into the plan's folder; the plan may not exist yet. */
export async function pickAttachments(planId: string, existingCount: number): Promise<PickResult> {
  const result: PickResult = { added: [], rejected: [] };
  const folder = planFolder(planId);
  if (!folder) throw new Error(`No folder for a plan called "${planId}"`);

  for (const picked of await pickDocuments({ types: ["*/*"], multiple: true })) {
    const isFull = existingCount + result.added.length >= MAX_ATTACHMENTS;
    const outcome = isFull ? "unsupported" : await addToFolder(folder, picked);
    if (typeof outcome === "string") result.rejected.push({ name: picked.name, reason: outcome });
    else result.added.push(outcome);
    await removeAt(picked.uri);
  }
  return result;
}

/** Never fails. */
export async function deleteAttachmentFile({ uri }: Pick<PlanAttachment, "uri">): Promise<void> {
  await removeAt(uri);
}

/** With the plan's folder. Never fails. */
export async function deleteAttachments(planId: string): Promise<void> {
  const folder = planFolder(planId);
  if (folder) await files.remove("documents", folder).catch(logFailure("Deleting a plan's files"));
}

async function addToFolder(
  folder: string,
  { uri, name: pickedName, mimeType, sizeBytes }: PickedDocument,
): Promise<PlanAttachment | RejectReason> {
  const storedName = toStoredName(pickedName);
  const kind = classifyAttachment(storedName, mimeType);
  if (!kind) return "unsupported";
  if ((sizeBytes ?? 0) > MAX_ATTACHMENT_BYTES) return "tooLarge";
  try {
    const name = await freeName(folder, storedName);
    const path = `${folder}/${name}`;
    const copy = await files.copyIn(uri, "documents", path);
    // Not every file app tells the size before.
    if (copy.sizeBytes > MAX_ATTACHMENT_BYTES) {
      await files.remove("documents", path);
      return "tooLarge";
    }
    return {
      name,
      mime: mimeType ?? (kind === "pdf" ? "application/pdf" : "text/plain"),
      size: copy.sizeBytes,
      uri: files.uri("documents", path),
    };
  } catch (error) {
    logFailure("Copying an attachment")(error);
    return "copyFailed";
  }
}

async function freeName(folder: string, storedName: string): Promise<string> {
  let name = storedName;
  for (let time = Date.now(); await files.exists("documents", `${folder}/${name}`); time += 1) {
    name = `${time}-${storedName}`;
  }
  return name;
}

async function removeAt(uri: string): Promise<void> {
  const file = files.locate(uri);
  if (file) await files.remove(file.root, file.path).catch(logFailure("Deleting an attachment"));
}
