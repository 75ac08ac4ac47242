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
