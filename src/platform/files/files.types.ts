/** "documents" lasts; the system may empty "cache" when the phone runs out of space. */
export type FileRoot = "documents" | "cache";

export interface FileInfo {
  name: string;
  sizeBytes: number;
}

/**
 * The app's own files. A path such as "auto-backups/latest.json" is relative to its root; one that
 * is empty or has an empty, "." or ".." part is refused with an error. Missing folders are created.
 */
export interface Files {
  /** The text of a file, or null when there is no such file. */
  readText(root: FileRoot, path: string): Promise<string | null>;
  /** Like `readText`, at once; only for small files written with `readableSync`. */
  readTextSync(root: FileRoot, path: string): string | null;
  /** Replaces the file as a whole: a failed write leaves the earlier text. */
  writeText(
    root: FileRoot,
    path: string,
    text: string,
    options?: { readableSync?: boolean },
  ): Promise<void>;
  /** Copies the file at an address, such as a picked one, over the file at the path. */
  copyIn(uri: string, root: FileRoot, path: string): Promise<FileInfo>;
  /** Deletes a file, or a folder with all that is in it, when there is one. */
  remove(root: FileRoot, path: string): Promise<void>;
  /** Whether there is a file or a folder. */
  exists(root: FileRoot, path: string): Promise<boolean>;
  /** The files that lie directly in a folder, sorted by name; none when there is no such folder. */
  list(root: FileRoot, path: string): Promise<FileInfo[]>;
  /** The address under which other phone services find the file. */
  uri(root: FileRoot, path: string): string;
  /** The place that an address stands for, or null when it lies outside the app's folders. */
  locate(uri: string): { root: FileRoot; path: string } | null;
}
