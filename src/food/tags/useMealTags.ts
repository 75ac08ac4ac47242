import { useCallback, useEffect, useState } from "react";
import { useDatabase } from "@/db/DatabaseProvider";
import {
  deleteMealTag,
  getMealTags,
  insertMealTag,
  type MealTag,
  updateMealTagName,
} from "@/db/mealTags";
import { getEnabledRemindersForTag } from "@/db/reminders";
import { i18n } from "@/i18n/i18n";
import { postLocalNotification } from "@/notifications/postLocalNotification";
import { reconcileReminderNotifications } from "@/notifications/reconcileReminderNotifications";
import { useReminderStore } from "@/notifications/useReminderStore";
import { getAccountId } from "@/platform/accountId";
import type { Database } from "@/platform/database/database.types";
import { REMINDER_TITLE, type Reminder } from "@/records/reminder";
import { newId } from "@/values/newId";
import { pickRandomTagColor } from "@/values/tagColors";

/**
 * The meal tags and their changes. Each screen holds a list of its own: one that must show what
 * another screen changed calls `reload` when it gets the focus.
 */
export function useMealTags() {
  const db = useDatabase();
  const [tags, setTags] = useState<MealTag[]>([]);
  const [loading, setLoading] = useState(true);
  const [error, setError] = useState(false);

  const reload = useCallback(async () => {
    try {
      setTags(await getMealTags(db));
      setError(false);
    } catch {
      setError(true);
    }
    setLoading(false);
  }, [db]);

  useEffect(() => void reload(), [reload]);

  const retry = useCallback(() => {
    setLoading(true);
    setError(false);
    return reload();
  }, [reload]);

  async function addTag(name: string): Promise<void> {
    const color = pickRandomTagColor(tags.map((tag) => tag.color));
    const user_id = getAccountId();
    await insertMealTag(db, { id: newId(), name, color, sort_order: tags.length, user_id });
    await reload();
  }

  async function updateTag(id: string, name: string): Promise<void> {
    await updateMealTagName(db, id, name);
    await reload();
  }

  /** Also switches off the reminders that wait for the tag, and says so. */
  async function removeTag(id: string): Promise<void> {
    const reminders = await getEnabledRemindersForTag(db, id);
    await deleteMealTag(db, id);
    try {
      await silenceReminders(db, reminders, tags.find((tag) => tag.id === id)?.name ?? "");
    } finally {
      await reload();
    }
  }

  return { tags, loading, error, retry, reload, addTag, updateTag, removeTag };
}

async function silenceReminders(db: Database, switchedOff: readonly Reminder[], tag: string) {
  await useReminderStore.getState().hydrate(db);
  await reconcileReminderNotifications(useReminderStore.getState().reminders);
  const [first] = switchedOff;
  if (!first) return;
  const text = { count: switchedOff.length, name: first.label, tag };
  await postLocalNotification(REMINDER_TITLE, i18n.t("notifications.tagDeletedReminders", text));
}
