import { moveGeminiKey } from "@/db/rows/storedKeys";
import type { Database } from "@/platform/database/database.types";
import { logFailure } from "@/platform/logFailure";
import { todayISO } from "@/values/dates";
import { clearBasketItems } from "../tables/basketItems";
import { seedDeficitPhaseIfMissing } from "../tables/deficitPhases";
import { seedMealTags } from "./seedMealTags";
import { updateSchema } from "./updateSchema";
import { upgradeRows } from "./upgradeRows";

/**
 * Runs each time the file is opened, before anything else reads it. Every step does only what is
 * still to be done, so it serves a new file, an old one and one that is up to date.
 */
export async function migrateDbIfNeeded(db: Database): Promise<void> {
  const isNewFile = await updateSchema(db);
  await upgradeRows(db, isNewFile);
  await seedDeficitPhaseIfMissing(db, todayISO());
  await seedMealTags(db);
  await moveGeminiKey(db);
  await clearBasketItems(db, "dish").catch(logFailure("Emptying the old dish basket"));
}
