import { type DataExport, exportAllData } from "@/db/allData/exportAllData";
import type { Database } from "@/platform/database/database.types";
import { keyValueStorage } from "@/platform/storage/keyValueStorage";
import type { DataCategory } from "@/records/dataCategories";
import { GESTURES, useGestureActionStore } from "@/records/gestureActions";
import { NO_KEYS } from "@/records/profileKeys";
import { nowIso } from "@/values/dates";
import { isObject, parseObject } from "@/values/parseObject";
import { BACKUP_VERSION, type BackupFile } from "./backupFile";
import { useAutoBackupStore } from "./useAutoBackupStore";

/** A backup of the chosen parts. It names no account and holds no keys. */
export async function buildBackupPayload(
  db: Database,
  categories: readonly DataCategory[],
): Promise<BackupFile> {
  const source = { data: await exportAllData(db), theme: await readTheme() };
  const backup: BackupFile = { version: BACKUP_VERSION, exportedAt: nowIso() };
  for (const [category, pick] of Object.entries(PARTS)) {
    if (categories.includes(category as DataCategory)) Object.assign(backup, pick(source, backup));
  }
  return backup;
}

interface Source {
  data: DataExport;
  theme: string;
}

/** In the order in which they stand in the file. `foods` adds its drafts to those of `dishes`. */
const PARTS: Record<DataCategory, (source: Source, file: BackupFile) => Partial<BackupFile>> = {
  log: ({ data }) => ({
    entries: data.entries.map(unowned),
    daily_targets: data.daily_targets.map(unowned),
    weight_entries: data.weight_entries.map(unowned),
    meal_tags: data.meal_tags.map(unowned),
    basket_items: data.basket_items,
  }),
  archive: ({ data }) => ({
    entries_archive: data.entries_archive.map((day) => ({ ...day, user_id: "" })),
  }),
  profile: ({ data: { profile, note, deficit_phases } }) => ({
    profile: profile && {
      ...unowned(profile),
      ...NO_KEYS,
    },
    note: note && unowned(note),
    deficit_phases: deficit_phases.map(unowned),
  }),
  dishes: ({ data }) => ({
    dishes: data.dishes.map(unowned),
    dish_ingredients: data.dish_ingredients.map(unowned),
    drafts: draftsWhere(data, (kind) => kind !== "entry"),
  }),
  foods: ({ data }, { drafts: draftsOfDishes = [] }) => ({
    food_library: data.food_library.map(unowned),
    drafts: [...draftsOfDishes, ...draftsWhere(data, (kind) => kind === "entry")],
  }),
  events: ({ data }) => ({ events: data.events.map(unowned) }),
  trainingPlans: ({ data }) => ({
    training_plans: data.training_plans.map(unowned),
    training_plan_weeks: data.training_plan_weeks.map(unowned),
  }),
  theme: ({ theme }) => {
    const actions = useGestureActionStore.getState();
    return {
      theme,
      gestures: Object.fromEntries(GESTURES.map((gesture) => [gesture, actions[gesture]])),
    };
  },
  reminders: () => {
    const { enabled, interval, categories } = useAutoBackupStore.getState();
    return { autoBackup: { enabled, interval, categories } };
  },
  mealReminders: ({ data }) => ({ reminders: data.reminders.map(unowned) }),
};

function unowned<Row extends object>(row: Row): Row & { user_id: null } {
  return { ...row, user_id: null };
}

function draftsWhere({ drafts }: DataExport, isWanted: (kind: string) => boolean) {
  return drafts.filter(({ kind }) => isWanted(kind)).map(unowned);
}

/** As it is stored: the store itself belongs to the screens. */
async function readTheme(): Promise<string> {
  const stored = await keyValueStorage.get("theme-storage").catch(() => null);
  const state = parseObject(stored ?? "")?.state;
  const theme = isObject(state) && state.theme;
  return theme === "light" || theme === "dark" ? theme : "system";
}
