import { insertReminderRows } from "@/db/rows/insertRows";
import type { Database } from "@/platform/database/database.types";
import { keyValueStorage } from "@/platform/storage/keyValueStorage";
import { nowIso } from "@/values/dates";

const STORAGE_KEY = "reminder-storage";

interface OldReminder {
  id: string;
  label: string;
  hour: number;
  minute: number;
  enabled?: boolean;
}

/** Older versions kept reminders outside the database. They stay there until all are moved. */
export async function moveOldReminders(db: Database): Promise<void> {
  const text = await keyValueStorage.get(STORAGE_KEY);
  if (text === null) return;
  const reminders: OldReminder[] = JSON.parse(text)?.state?.reminders ?? [];
  const updated_at = nowIso();
  const rows = reminders.map(({ id, label, hour, minute, enabled }) => ({
    id,
    label,
    hour,
    minute,
    enabled: enabled ? 1 : 0,
    updated_at,
  }));
  await db.transaction((tx) => insertReminderRows(tx, rows, { onConflict: "ignore" }));
  await keyValueStorage.remove(STORAGE_KEY);
}
