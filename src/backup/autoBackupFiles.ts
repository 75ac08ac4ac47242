import { files } from "@/platform/files/files";
import { parseObject } from "@/values/parseObject";
import { type BackupFile, InvalidBackupError, isBackupFile } from "./backupFile";

const FOLDER = "auto-backups";
const KEPT_FILES = 10;

/** Names a backup, which `readAutoBackup` then gives. */
export interface AutoBackup extends Pick<BackupFile, "exportedAt"> {
  name: string;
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
  // One after another, and none is kept: those of several years would take a lot of memory at once.
  for (const { name } of found) {
    const backup = await readAutoBackup(name).catch(() => null);
    if (backup) backups.push({ name, exportedAt: backup.exportedAt });
  }
  return backups.sort((one, other) => (one.exportedAt < other.exportedAt ? 1 : -1));
}

export async function readAutoBackup(name: string): Promise<BackupFile> {
  const backup = parseObject((await files.readText("documents", pathOf(name))) ?? "");
  if (!isBackupFile(backup)) throw new InvalidBackupError(`${name} is damaged or gone`);
  return backup;
}

function pathOf(name: string): string {
  return `${FOLDER}/${name}`;
}
