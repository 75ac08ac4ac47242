import type { FileInfo, FileRoot, Files } from "./files.types";
import { addressOf, locateAddress } from "./filesAddress";

export interface StoredFile {
  uri: string;
  content: Blob;
}

interface FileStore {
  /** All files whose address begins so. */
  readAll(uriStart: string): Promise<StoredFile[]>;
  put(file: StoredFile): Promise<void>;
  remove(uri: string): Promise<void>;
  /** A second place for the texts that must be readable at once. */
  texts: Pick<Storage, "getItem" | "setItem" | "removeItem">;
}

const rootUris: Record<FileRoot, string> = {
  documents: "app-files:///documents",
  cache: "app-files:///cache",
};

/** The app's files where there is no file system. */
export function createFilesInStore({ readAll, put, remove, texts }: FileStore): Files {
  const uriOf = (root: FileRoot, path: string) => addressOf(rootUris[root], path);

  async function contentOf(uri: string): Promise<Blob | undefined> {
    return (await readAll(uri)).find((file) => file.uri === uri)?.content;
  }

  /** A file or folder and everything in it. */
  async function readTree(uri: string): Promise<StoredFile[]> {
    const candidates = await readAll(uri);
    return candidates.filter((file) => file.uri === uri || file.uri.startsWith(`${uri}/`));
  }

  async function replaceFile(uri: string, content: Blob): Promise<FileInfo> {
    const file = { uri, content };
    await put(file);
    texts.removeItem(uri);
    return infoOf(file);
  }

  return {
    async readText(root, path) {
      return (await contentOf(uriOf(root, path)))?.text() ?? null;
    },
    readTextSync: (root, path) => texts.getItem(uriOf(root, path)),
    async writeText(root, path, text, options) {
      const uri = uriOf(root, path);
      await replaceFile(uri, new Blob([text]));
      if (options?.readableSync) texts.setItem(uri, text);
    },
    async copyIn(uri, root, path) {
      const target = uriOf(root, path);
      const content = uri.startsWith("app-files:")
        ? await contentOf(uri)
        : await (await fetch(uri)).blob();
      if (!content) throw new Error(`No such file: ${uri}`);
      return replaceFile(target, content);
    },
    async remove(root, path) {
      for (const { uri } of await readTree(uriOf(root, path))) {
        await remove(uri);
        texts.removeItem(uri);
      }
    },
    exists: async (root, path) => (await readTree(uriOf(root, path))).length > 0,
    async list(root, path) {
      const folder = `${uriOf(root, path)}/`;
      const inside = await readAll(folder);
      return inside
        .filter(({ uri }) => !uri.slice(folder.length).includes("/"))
        .map(infoOf)
        .sort((one, other) => (one.name < other.name ? -1 : 1));
    },
    uri: uriOf,
    locate: (uri) => locateAddress(rootUris, uri),
  };
}

function infoOf({ uri, content }: StoredFile): FileInfo {
  const name = decodeURIComponent(uri.slice(uri.lastIndexOf("/") + 1));
  return { name, sizeBytes: content.size };
}
