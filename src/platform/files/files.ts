import { Directory, File, Paths } from "expo-file-system";
import { moveAsync } from "expo-file-system/legacy";
import type { FileInfo, FileRoot, Files } from "./files.types";
import { addressOf, locateAddress } from "./filesAddress";

export const files: Files = {
  async readText(root, path) {
    const file = fileAt(root, path);
    return file.exists ? file.text() : null;
  },
  readTextSync(root, path) {
    const file = fileAt(root, path);
    return file.exists ? file.textSync() : null;
  },
  async writeText(root, path, text) {
    await replaceFile(root, path, (unfinished) => unfinished.write(text));
  },
  copyIn: (uri, root, path) =>
    replaceFile(root, path, (unfinished) => new File(uri).copy(unfinished)),
  async remove(root, path) {
    const folder = folderAt(root, path);
    const target = folder.exists ? folder : fileAt(root, path);
    if (target.exists) target.delete();
  },
  exists: async (root, path) => fileAt(root, path).exists || folderAt(root, path).exists,
  async list(root, path) {
    const folder = folderAt(root, path);
    if (!folder.exists) return [];
    return folder
      .list()
      .filter((entry) => entry instanceof File)
      .map(infoOf)
      .sort((one, other) => (one.name < other.name ? -1 : 1));
  },
  uri: (root, path) => addressOf(rootUris()[root], path),
  locate: (uri) => locateAddress(rootUris(), uri),
};

let unfinishedCount = 0;

/** Fills a file in the cache first, so that a crash or a full disk leaves no half-written file. */
async function replaceFile(
  root: FileRoot,
  path: string,
  fill: (unfinished: File) => void | Promise<void>,
): Promise<FileInfo> {
  const target = fileAt(root, path);
  const unfinished = new File(Paths.cache, `unfinished-${Date.now()}-${++unfinishedCount}`);
  try {
    await fill(unfinished);
    const folderPath = path.split("/").slice(0, -1).join("/");
    if (folderPath) folderAt(root, folderPath).create({ intermediates: true, idempotent: true });
    // `File.move` deletes the old file first: a crash in between would lose it.
    await moveAsync({ from: unfinished.uri, to: target.uri });
  } catch (error) {
    if (unfinished.exists) unfinished.delete();
    throw error;
  }
  return infoOf(fileAt(root, path));
}

function fileAt(root: FileRoot, path: string): File {
  return new File(files.uri(root, path));
}

function folderAt(root: FileRoot, path: string): Directory {
  return new Directory(files.uri(root, path));
}

function rootUris(): Record<FileRoot, string> {
  return { documents: Paths.document.uri, cache: Paths.cache.uri };
}

function infoOf(file: File): FileInfo {
  return { name: file.name, sizeBytes: file.size };
}
