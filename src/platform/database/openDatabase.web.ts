import { once } from "@/values/once";
import { exclusiveConnectionSettings } from "./connectionSettings";
import { DatabaseInUseError } from "./DatabaseInUseError";
import type { DatabaseConnection } from "./database.types";
import { openExpoDatabase } from "./openExpoDatabase";

export async function openDatabase(fileName: string): Promise<DatabaseConnection> {
  await claimFiles();
  try {
    return await openExpoDatabase(fileName, exclusiveConnectionSettings);
  } catch (error) {
    if (!needsReload(error)) throw error;
    location.reload();
    return new Promise(() => {});
  }
}

const RELOAD_KEY = "fenmora-reloaded-at";
const RELOADS_APART_MS = 10_000;

/**
 * After a reload in haste, the page before it still has the files for a moment. The library tries
 * only once to get them, so this page never will.
 */
function needsReload(error: unknown): boolean {
  const message = String(error);
  // What the library says to a user who tries again.
  if (message.includes("Invalid VFS state")) return true;
  const lastReload = Number(sessionStorage.getItem(RELOAD_KEY));
  const isRecent = Date.now() - lastReload < RELOADS_APART_MS;
  if (isRecent || !message.includes("NoModificationAllowedError")) return false;
  sessionStorage.setItem(RELOAD_KEY, String(Date.now()));
  return true;
}

/** Two connections in one page would overwrite each other's data: the browser's files have no locks. */
export async function openSeparateDatabase(_fileName: string): Promise<DatabaseConnection | null> {
  return null;
}

const CLAIM_MS = 1000;

/**
 * Once the library has failed to get hold of the files, it fails until the page is reloaded. So a
 * lock that lasts as long as the page tells first whether another tab has them. A page that has just
 * been closed may keep it for a moment.
 */
const claimFiles = once(
  () =>
    new Promise<void>((resolve, reject) => {
      const holdUntilPageCloses = new Promise(() => {});
      navigator.locks
        .request("fenmora-database", { signal: AbortSignal.timeout(CLAIM_MS) }, () => {
          resolve();
          return holdUntilPageCloses;
        })
        .catch((error) => {
          reject(error.name === "TimeoutError" ? new DatabaseInUseError() : error);
        });
    }),
);
