import { files } from "@/platform/files/files";
import { parseObject } from "@/values/parseObject";
import { type BackupFile, isBackupFile } from "./backupFile";

const FOLDER = "auto-backups";
const KEPT_FILES = 10;

export interface AutoBackup {
  uri: string;
  backup: BackupFile;
}

/** Adds a backup to the automatic ones. The oldest make room: their names tell their time. */
export async function writeAutoBackup(backup: BackupFile): Promise<void> {
  const name = `fenmora-autobackup-${backup.exportedAt.replace(/[:.]/g, "-")}.json`;
  await files.writeText("documents", pathOf(name), JSON.stringify(backup));
  // The new one stays in any case: a clock that once ran ahead has given the others later names.
  const others = (await files.list("documents", FOLDER)).filter((file) => file.name !== name);
  const outdated = others.slice(0, 1 - KEPT_FILES);
  await Promise.all(outdated.map((file) => files.remove("documents", pathOf(file.name))));
}

/** Newest first. What can't be read is left out. */
export async function listAutoBackups(): Promise<AutoBackup[]> {
  const found = await files.list("documents", FOLDER).catch(() => []);
  const backups: AutoBackup[] = [];
  // One after another: the texts of several years would take a lot of memory at once.
  for (const { name } of found) {
    const backup = await readAutoBackup(pathOf(name));
    if (backup) backups.push(backup);
  }
  return backups.sort((one, other) => (one.backup.exportedAt < other.backup.exportedAt ? 1 : -1));
}

async function readAutoBackup(path: string): Promise<AutoBackup | null> {
  const text = await files.readText("documents", path).catch(() => null);
  const backup = parseObject(text ?? "");
  return isBackupFile(backup) ? { uri: files.uri("documents", path), backup } : null;
}

function pathOf(name: string): string {
  return `${FOLDER}/${name}`;
}
