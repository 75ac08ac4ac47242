import { changeKcal, seedDeficitPhaseIfMissing, stopCut } from "@/db/tables/deficitPhases";
import { reconcileModes } from "@/diet/modes/reconcileModes";
import type { Database } from "@/platform/database/database.types";
import type { Profile } from "@/records/profile";
import { todayISO } from "@/values/dates";

/** Lets the running cut follow the profile, in the transaction that saves it. */
export async function onProfileSaved(
  tx: Database,
  profile: Profile,
  previousDeficitKcal: number | null,
): Promise<void> {
  const today = todayISO();
  const kcal = profile.deficit_kcal ?? 0;
  if (profile.deficit_kcal !== previousDeficitKcal) {
    await (kcal > 0 ? changeKcal(tx, kcal, today) : stopCut(tx, today));
    // The next start of the app would begin a first cut: the target must not change overnight.
    await seedDeficitPhaseIfMissing(tx, today, { isChosen: !previousDeficitKcal });
  }
  await reconcileModes(tx, profile, today);
}
