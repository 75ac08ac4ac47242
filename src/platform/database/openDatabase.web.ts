import { once } from "@/values/once";
import { exclusiveConnectionSettings } from "./connectionSettings";
import { DatabaseInUseError } from "./DatabaseInUseError";
import type { DatabaseConnection } from "./database.types";
import { openExpoDatabase } from "./openExpoDatabase";

export async function openDatabase(fileName: string): Promise<DatabaseConnection> {
  await claimFiles();
  return openExpoDatabase(fileName, exclusiveConnectionSettings);
}

/** Two connections in one page would overwrite each other's data: the browser's files have no locks. */
export async function openSeparateDatabase(_fileName: string): Promise<DatabaseConnection | null> {
  return null;
}

/**
 * Once the library has failed to get hold of the files, it fails until the page is reloaded. So a
 * lock that lasts as long as the page tells first whether another tab has them.
 */
const claimFiles = once(
  () =>
    new Promise<void>((resolve, reject) => {
      const holdUntilPageCloses = new Promise(() => {});
      navigator.locks
        .request("fenmora-database", { ifAvailable: true }, (lock) => {
          if (!lock) throw new DatabaseInUseError();
          resolve();
          return holdUntilPageCloses;
        })
        .catch(reject);
    }),
);
