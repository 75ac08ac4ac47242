import { createPersistedStore } from "@/platform/storage/createPersistedStore";
import { BACKUP_CATEGORIES, type DataCategory, isDataCategory } from "@/records/dataCategories";
import { isTextOrNull } from "@/values/fields";

export const AUTO_BACKUP_INTERVAL_MS = {
  hourly: 3_600_000,
  daily: 86_400_000,
  weekly: 604_800_000,
  monthly: 2_592_000_000,
} as const;

type AutoBackupInterval = keyof typeof AUTO_BACKUP_INTERVAL_MS;

export interface AutoBackupSettings {
  enabled: boolean;
  interval: AutoBackupInterval;
  categories: readonly DataCategory[];
}

interface AutoBackupStore extends AutoBackupSettings {
  /** When the last automatic backup was built, in UTC. */
  lastBackupAt: string | null;
  /** What that one holds; null when that is not known. */
  lastBackupCategories: readonly DataCategory[] | null;
  setEnabled: (enabled: boolean) => void;
  setInterval: (interval: AutoBackupInterval) => void;
  setCategories: (categories: readonly DataCategory[]) => void;
  setLastBackupAt: (time: string | null, categories?: readonly DataCategory[] | null) => void;
  /** Leaves what is known of the last backup: its file is still there. */
  reset: () => void;
}

const DEFAULTS: AutoBackupSettings = {
  enabled: false,
  interval: "daily",
  categories: BACKUP_CATEGORIES,
};

export const useAutoBackupStore = createPersistedStore<AutoBackupStore>({
  key: "auto-backup-storage",
  version: 2,
  accept: {
    interval: isAutoBackupInterval,
    categories: isCategoryList,
    lastBackupAt: isTextOrNull,
    // An older version may have written a backup of nothing.
    lastBackupCategories: (categories) => categories === null || Array.isArray(categories),
  },
  create: (set) => ({
    ...DEFAULTS,
    lastBackupAt: null,
    lastBackupCategories: null,
    setEnabled: (enabled) => set({ enabled }),
    setInterval: (interval) => set({ interval }),
    setCategories: (categories) => set({ categories }),
    setLastBackupAt: (lastBackupAt, lastBackupCategories = null) =>
      set({ lastBackupAt, lastBackupCategories }),
    reset: () => set(DEFAULTS),
  }),
  migrate: ({ categories, ...stored }) => ({
    ...stored,
    // To older versions these were parts of other categories.
    categories: [
      ...new Set([...(Array.isArray(categories) ? categories : []), "archive", "trainingPlans"]),
    ],
  }),
});

/** When the last backup was written, if it keeps the log. */
export function getLogBackupAt(): string | null {
  const { lastBackupAt, lastBackupCategories, categories } = useAutoBackupStore.getState();
  return (lastBackupCategories ?? categories).includes("log") ? lastBackupAt : null;
}

export function isAutoBackupInterval(value: unknown): value is AutoBackupInterval {
  return typeof value === "string" && Object.keys(AUTO_BACKUP_INTERVAL_MS).includes(value);
}

/** Backups of nothing would push out those that hold something. */
export function isCategoryList(value: unknown): value is DataCategory[] {
  return Array.isArray(value) && value.length > 0 && value.every(isDataCategory);
}
