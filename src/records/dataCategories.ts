/** The parts of the user's data that can be backed up and restored on their own. */
export const BACKUP_CATEGORIES = [
  "profile",
  "log",
  "archive",
  "dishes",
  "foods",
  "theme",
  "events",
  "trainingPlans",
  /** The settings of automatic backups. The reminders themselves are "mealReminders". */
  "reminders",
  "mealReminders",
] as const;

export type DataCategory = (typeof BACKUP_CATEGORIES)[number];

/** Those that are records in the database, which an account keeps too. */
export const SYNC_CATEGORIES: readonly DataCategory[] = BACKUP_CATEGORIES.filter(
  (category) => category !== "theme" && category !== "reminders",
);

export function isDataCategory(value: unknown): value is DataCategory {
  return (BACKUP_CATEGORIES as readonly unknown[]).includes(value);
}
