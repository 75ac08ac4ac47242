import { seedDeficitPhaseIfMissing } from "@/db/deficitPhases";
import { encryptPlainKeys, moveGeminiKey } from "@/db/rows/storedKeys";
import { backfillSessionDoneEntries } from "@/db/sessionDoneEntry";
import type { Database } from "@/platform/database/database.types";
import { todayISO } from "@/values/dates";
import { attempt } from "./attempt";
import { moveOldReminders } from "./moveOldReminders";
import { repairRows } from "./repairRows";
import { seedMealTags } from "./seedMealTags";
import { updateSchema } from "./updateSchema";

/**
 * Runs each time the file is opened, before anything else reads it. Every step does only what is
 * still to be done, so it serves a new file, an old one and one that is up to date.
 */
export async function migrateDbIfNeeded(db: Database): Promise<void> {
  await updateSchema(db);
  await repairRows(db);
  await seedDeficitPhaseIfMissing(db, todayISO());
  await seedMealTags(db);
  await attempt(() => moveOldReminders(db));
  await attempt(() => encryptPlainKeys(db));
  await moveGeminiKey(db);
  await attempt(() => backfillSessionDoneEntries(db));
}
