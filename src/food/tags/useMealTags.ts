import { useMemo } from "react";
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
import type { Database } from "@/platform/database/database.types";
import { logFailure } from "@/platform/logFailure";
import { REMINDER_TITLE, type Reminder } from "@/records/reminder";
import { newId } from "@/values/newId";
import { pickRandomTagColor } from "@/values/tagColors";

const NO_TAGS: MealTag[] = [];

/** The meal tags and their changes: the same object until there are others. */
export function useMealTags() {
  const db = useDatabase();
  const { value: tags = NO_TAGS, status, reload } = useLiveRead(getMealTags);
  return useMemo(
    () => ({
      tags,
      loading: status === "loading",
      error: status === "failed",
      retry: reload,
      reload,
      ...tagChanges(db, tags),
    }),
    [db, tags, status, reload],
  );
}

/** What a tag is chosen from. */
export type MealTags = Pick<ReturnType<typeof useMealTags>, "tags" | "loading" | "error" | "retry">;

function tagChanges(db: Database, tags: readonly MealTag[]) {
  return {
    addTag: async (name: string) => {
      const color = pickRandomTagColor(tags.map((tag) => tag.color));
      await insertMealTag(db, { id: newId(), name, color, sort_order: tags.length });
    },
    updateTag: (id: string, name: string) => updateMealTagName(db, id, name),
    /** Also switches off the reminders that wait for the tag, and says so. */
    removeTag: async (id: string) => {
      const reminders = await getEnabledRemindersForTag(db, id);
      const name = tags.find((tag) => tag.id === id)?.name ?? "";
      await deleteMealTag(db, id);
      // The tag is gone, whatever else fails. What still rings is cancelled when the app starts again.
      await reloadReminders(db).catch(logFailure("reloadReminders"));
      await tellSwitchedOff(reminders, name).catch(logFailure("tellSwitchedOff"));
    },
  };
}

async function tellSwitchedOff(reminders: readonly Reminder[], tag: string) {
  const [first] = reminders;
  if (!first) return;
  const text = { count: reminders.length, name: first.label, tag };
  await postLocalNotification(REMINDER_TITLE, i18n.t("notifications.tagDeletedReminders", text));
}
