/*
 * Presents one folder beside this module as a storage bucket, reading the disk on each call so
 * that an edited file shows at the next request. Both exports go through folderOf, which refuses
 * other bucket ids before the disk is touched.
 */
import { readdirSync, readFileSync, statSync } from "node:fs";
import { join } from "node:path";
import { Refusal } from "./backend.types";

/** The bucket's files lie in the folder of its name. A changed one counts as uploaded anew. */
export function listFiles(bucketId: string): object {
  const files = readdirSync(folderOf(bucketId)).map((name) => {
    const { mtime, size } = statSync(join(folderOf(bucketId), name));
    const time = mtime.toISOString();
    return { $id: name, bucketId, name, $createdAt: time, $updatedAt: time, sizeOriginal: size };
  });
  return { total: files.length, files };
}

export function readFile(bucketId: string, fileId: string): Buffer {
  const folder = folderOf(bucketId);
  // The id must equal a name in the folder, so "../x" ends here.
  if (!readdirSync(folder).includes(fileId)) {
    throw new Refusal(404, "storage_file_not_found", "There is no such file.");
  }
  return readFileSync(join(folder, fileId));
}

function folderOf(bucketId: string): string {
  if (bucketId !== "app_config") {
    throw new Refusal(404, "storage_bucket_not_found", "There is no such bucket.");
  }
  return join(__dirname, bucketId);
}
