import { encryptPlainKeys } from "@/db/rows/storedKeys";
import type { Database } from "@/platform/database/database.types";
import { logFailure } from "@/platform/logFailure";
import { backfillSessionDoneEntries } from "../calendar/sessionDoneEntry";
import { moveOldReminders } from "./moveOldReminders";
import { repairRows } from "./repairRows";
import { wipeFreeSpace } from "./wipeFreeSpace";

/** What rows of older versions need. A new step comes last: files remember how many they have had. */
const steps: [name: string, run: (db: Database, isNewFile: boolean) => Promise<void>][] = [
  ["Repairing rows", repairRows],
  ["Adding the activities of done sessions", (db) => backfillSessionDoneEntries(db)],
  ["Encrypting stored keys", encryptAndWipeKeys],
  ["Moving old reminders", moveOldReminders],
];

/** Takes each step once. One that fails is taken again at the next start, with those after it. */
export async function upgradeRows(db: Database, isNewFile: boolean): Promise<void> {
  const file = await db.first<{ user_version: number }>("PRAGMA user_version");
  const stepsDone = file?.user_version ?? 0;
  let hasFailed = false;
  for (const [position, [name, run]] of steps.entries()) {
    if (position < stepsDone) continue;
    try {
      await run(db, isNewFile);
      if (!hasFailed) await db.exec(`PRAGMA user_version = ${position + 1}`);
    } catch (error) {
      // On a full disk nothing can be written, and the app is still good for reading.
      logFailure(name)(error);
      hasFailed = true;
    }
  }
}

async function encryptAndWipeKeys(db: Database, isNewFile: boolean) {
  await encryptPlainKeys(db);
  // It takes long, and would hold up the very first start.
  if (!isNewFile) await wipeFreeSpace(db);
}
