import { useDatabase } from "@/db/live/DatabaseProvider";
import { useLiveRead } from "@/db/live/useLiveRead";
import {
  deleteMealTag,
  getMealTags,
  insertMealTag,
  type MealTag,
  updateMealTagName,
} from "@/db/tables/mealTags";
import { getEnabledRemindersForTag } from "@/db/tables/reminders";
import { i18n } from "@/i18n/i18n";
import { postLocalNotification } from "@/notifications/center/postLocalNotification";
import { reloadReminders } from "@/notifications/schedule/reloadReminders";
import { logFailure } from "@/platform/logFailure";
import { REMINDER_TITLE, type Reminder } from "@/records/reminder";
import { newId } from "@/values/newId";
import { pickRandomTagColor } from "@/values/tagColors";

const NO_TAGS: MealTag[] = [];

/** The meal tags and their changes. */
export function useMealTags() {
  const db = useDatabase();
  const { value: tags = NO_TAGS, status, reload } = useLiveRead(getMealTags);

  async function addTag(name: string): Promise<void> {
    const color = pickRandomTagColor(tags.map((tag) => tag.color));
    await insertMealTag(db, { id: newId(), name, color, sort_order: tags.length });
  }

  async function updateTag(id: string, name: string): Promise<void> {
    await updateMealTagName(db, id, name);
  }

  /** Also switches off the reminders that wait for the tag, and says so. */
  async function removeTag(id: string): Promise<void> {
    const reminders = await getEnabledRemindersForTag(db, id);
    const name = tags.find((tag) => tag.id === id)?.name ?? "";
    await deleteMealTag(db, id);
    // The tag is gone, whatever else fails. What still rings is cancelled when the app starts again.
    await reloadReminders(db).catch(logFailure("reloadReminders"));
    await tellSwitchedOff(reminders, name).catch(logFailure("tellSwitchedOff"));
  }

  return {
    tags,
    loading: status === "loading",
    error: status === "failed",
    retry: reload,
    reload,
    addTag,
    updateTag,
    removeTag,
  };
}

async function tellSwitchedOff(reminders: readonly Reminder[], tag: string) {
  const [first] = reminders;
  if (!first) return;
  const text = { count: reminders.length, name: first.label, tag };
  await postLocalNotification(REMINDER_TITLE, i18n.t("notifications.tagDeletedReminders", text));
}
