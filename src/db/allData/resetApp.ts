import type { Database } from "@/platform/database/database.types";
import { defaultProfile } from "@/records/defaultProfile";
import { API_KEY_COLUMNS, pickKeys } from "@/records/profileKeys";
import { nowIso } from "@/values/dates";
import { getProfile, upsertProfile } from "../tables/profile";
import { ensureInternalReminders } from "../tables/reminders";
import {
  deleteDishTables,
  deleteEventTables,
  deleteLogTables,
  deleteNoteAndPhases,
  deleteUserFoods,
} from "./tableDeletions";

/** Leaves what a new file has, and the community's foods. */
export function resetApp(db: Database): Promise<void> {
  return db.transaction(async (tx) => {
    await deleteLogTables(tx);
    await deleteDishTables(tx);
    await deleteUserFoods(tx);
    await deleteNoteAndPhases(tx);
    await deleteEventTables(tx);
    await tx.exec(`
      DELETE FROM profile; DELETE FROM ai_providers; DELETE FROM basket_items; DELETE FROM drafts;
      DELETE FROM meal_tags WHERE id NOT LIKE 'default-%';
    `);
    await ensureInternalReminders(tx);
  });
}

export function resetLog(db: Database): Promise<void> {
  return db.transaction(async (tx) => {
    await deleteLogTables(tx);
    await tx.exec("DELETE FROM drafts WHERE kind = 'entry' AND target_id IS NOT NULL");
  });
}

/** The language and the connection to the training platform stay. */
export function resetProfile(db: Database): Promise<void> {
  return db.transaction(async (tx) => {
    const profile = await getProfile(tx);
    if (profile) {
      const { language, intervals_icu_athlete_id } = profile;
      await upsertProfile(tx, {
        ...defaultProfile,
        language,
        intervals_icu_athlete_id,
        // Undefined keys stay as they are stored.
        ...pickKeys({}),
        updated_at: nowIso(),
      });
    }
    await deleteNoteAndPhases(tx);
  });
}

export function resetDishesAndFoods(db: Database): Promise<void> {
  return db.transaction(async (tx) => {
    await deleteDishTables(tx);
    await deleteUserFoods(tx);
    await tx.exec("DELETE FROM drafts WHERE kind <> 'entry' AND target_id IS NOT NULL");
  });
}

/** Training plans and reminders go too. */
export function resetEventsAndSessions(db: Database): Promise<void> {
  return db.transaction(async (tx) => {
    await deleteEventTables(tx);
    await ensureInternalReminders(tx);
  });
}

/** Keys and language; the rest of the profile stays. */
export function resetSettingsData(db: Database): Promise<void> {
  return db.transaction((tx) =>
    tx.exec(`
      DELETE FROM ai_providers;
      UPDATE profile SET ${API_KEY_COLUMNS.map((column) => `${column} = NULL`).join(", ")},
        intervals_icu_athlete_id = NULL, language = NULL;
    `),
  );
}
