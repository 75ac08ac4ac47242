import type { DataExport } from "@/db/allData/exportAllData";
import type { DataCategory } from "@/records/dataCategories";
import { isObject } from "@/values/parseObject";

export const BACKUP_VERSION = 4;

/**
 * The user's data as JSON. A part that was not chosen is missing. What a file from outside has in its
 * fields is checked where it is taken.
 */
export interface BackupFile extends Partial<DataExport> {
  version: number;
  /** When the file was built, in UTC. */
  exportedAt: string;
  theme?: unknown;
  gestures?: unknown;
  autoBackup?: unknown;
}

/** What a user chose as a backup, and is none. */
export class InvalidBackupError extends Error {
  override name = "InvalidBackupError";
}

/** Looks at nothing but the frame: earlier versions are read like the present one. */
export function isBackupFile(value: unknown): value is BackupFile {
  return (
    isObject(value) &&
    [1, 2, 3, BACKUP_VERSION].includes(value.version as number) &&
    typeof value.exportedAt === "string"
  );
}

/** What the file can restore, in the order in which it is offered. */
export function presentCategories(backup: BackupFile): DataCategory[] {
  return SIGNS.filter(
    ({ fields, draftKinds = [] }) =>
      fields.some((field) => Object.hasOwn(backup, field)) || hasDraftOf(backup, draftKinds),
  ).map(({ category }) => category);
}

/** Any of the fields tells that a file holds the category, even an empty one. */
const SIGNS: {
  category: DataCategory;
  fields: (keyof BackupFile)[];
  draftKinds?: string[];
}[] = [
  { category: "profile", fields: ["profile", "deficit_phases"] },
  { category: "log", fields: ["entries", "daily_targets", "basket_items"] },
  { category: "archive", fields: ["entries_archive"] },
  {
    category: "dishes",
    fields: ["dishes", "dish_ingredients"],
    draftKinds: ["dish", "log-dish"],
  },
  { category: "foods", fields: ["food_library"], draftKinds: ["entry"] },
  { category: "events", fields: ["events"] },
  { category: "trainingPlans", fields: ["training_plans", "training_plan_weeks"] },
  { category: "theme", fields: ["theme"] },
  { category: "reminders", fields: ["autoBackup"] },
  { category: "mealReminders", fields: ["reminders"] },
];

function hasDraftOf({ drafts }: BackupFile, kinds: readonly string[]): boolean {
  return Array.isArray(drafts) && drafts.some((draft) => kinds.includes(draft?.kind));
}
