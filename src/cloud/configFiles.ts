import { withTimeout } from "@/platform/network/withTimeout";
import { appwrite, CONFIG_BUCKET_ID, isServiceSetUp } from "./appwrite";

/** A file that the app's makers have published for all phones. */
export interface ConfigFile {
  id: string;
  name: string;
  updatedAt: string;
  sizeBytes: number;
}

const LIST_LIMIT = 100;
const LIST_TIMEOUT_MS = 10_000;
const DOWNLOAD_TIMEOUT_MS = 30_000;

/** Newest first: each upload is a new file, so the first of a name counts. None without a service. */
export async function listConfigFiles(): Promise<ConfigFile[]> {
  if (!isServiceSetUp()) return [];
  const { files } = await withTimeout(LIST_TIMEOUT_MS, async () => {
    const { storage, Query } = await appwrite();
    const queries = [Query.orderDesc("$createdAt"), Query.limit(LIST_LIMIT)];
    return storage.listFiles({ bucketId: CONFIG_BUCKET_ID, queries });
  });
  return [...files]
    .sort((one, other) => (one.$createdAt > other.$createdAt ? -1 : 1))
    .map(({ $id, name, $updatedAt, sizeOriginal }) => ({
      id: $id,
      name,
      updatedAt: $updatedAt,
      sizeBytes: sizeOriginal,
    }));
}

/** What a file holds, unchecked. Rejects when that is more than the size allowed. */
export async function downloadJson(
  { id }: ConfigFile,
  maxSizeBytes = Number.POSITIVE_INFINITY,
): Promise<unknown> {
  const content: unknown = await withTimeout(DOWNLOAD_TIMEOUT_MS, async () => {
    const { storage } = await appwrite();
    return storage.getFileDownload({ bucketId: CONFIG_BUCKET_ID, fileId: id });
  });
  // The library parses what the service calls JSON, and adds a function of its own to it.
  const text =
    content instanceof ArrayBuffer ? new TextDecoder().decode(content) : JSON.stringify(content);
  if (text.length > maxSizeBytes) throw new Error("The file is larger than allowed");
  return JSON.parse(text);
}
