import type { Database } from "@/platform/database/database.types";
import { IS_OWN_FOOD } from "../tables/foodLibrary";

/**
 * Steps of resets and imports. They delete for good: a reset concerns this device only, so the next
 * sync must not carry it to others.
 */
export function deleteLogTables(tx: Database): Promise<void> {
  return tx.exec(`
    DELETE FROM entries; DELETE FROM entries_archive;
    DELETE FROM daily_targets; DELETE FROM weight_entries;
  `);
}

export function deleteNoteAndPhases(tx: Database): Promise<void> {
  return tx.exec("DELETE FROM note; DELETE FROM deficit_phases");
}

export function deleteDishTables(tx: Database): Promise<void> {
  return tx.exec("DELETE FROM dish_ingredients; DELETE FROM dishes");
}

export function deleteUserFoods(tx: Database): Promise<void> {
  return tx.exec(`DELETE FROM food_library WHERE ${IS_OWN_FOOD}`);
}

export function deleteTrainingPlanTables(tx: Database): Promise<void> {
  return tx.exec("DELETE FROM training_plan_weeks; DELETE FROM training_plans");
}

export async function deleteEventTables(tx: Database): Promise<void> {
  await tx.exec("DELETE FROM events");
  await deleteTrainingPlanTables(tx);
  await tx.exec("DELETE FROM reminders");
}
