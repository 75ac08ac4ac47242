import { files } from "@/platform/files/files";
import { logFailure } from "@/platform/logFailure";
import { pickDocuments } from "@/platform/pickDocuments";
import { type BackupFile, InvalidBackupError, isBackupFile } from "./backupFile";

/** Some file apps know no better type for a backup, and would not offer it. */
const TYPES = ["application/json", "application/octet-stream", "text/plain"];

const COPY = "picked-backup.json";

/** Lets the user choose a backup; null when they choose nothing. */
export async function pickBackupFile(): Promise<BackupFile | null> {
  const [picked] = await pickDocuments({ types: TYPES });
  if (!picked) return null;
  const content = await readContent(picked.uri);
  if (isBackupFile(content)) return content;
  throw new InvalidBackupError("The selected file is not a valid Fenmora backup.");
}

async function readContent(uri: string): Promise<unknown> {
  try {
    return JSON.parse(await takeText(uri));
  } catch (error) {
    logFailure("Reading a picked file")(error);
    throw new InvalidBackupError("Could not read the selected file.");
  }
}

/** Leaves no copy behind: each holds the whole diary. */
async function takeText(uri: string): Promise<string> {
  try {
    await files.copyIn(uri, "cache", COPY);
    return (await files.readText("cache", COPY)) ?? "";
  } finally {
    const copies = [{ root: "cache", path: COPY } as const, files.locate(uri)];
    for (const copy of copies) {
      if (copy) await files.remove(copy.root, copy.path).catch(logFailure("Deleting a copy"));
    }
  }
}
