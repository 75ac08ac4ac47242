import { useState } from "react";
import { useDatabase } from "@/db/live/DatabaseProvider";
import type { MealTags } from "@/food/tags/useMealTags";
import { isCutNudgeReminder, type Reminder } from "@/records/reminder";
import { useSaveGuard } from "@/ui/forms/useSaveGuard";
import { draftProblem, type ReminderDraft, reminderDraft } from "./reminderDraft";
import { saveReminder } from "./saveReminder";

/** The form of a new reminder (null) or of the one to edit. */
export function useReminderEditor(
  reminder: Reminder | null,
  mealTags: MealTags,
  onClose: () => void,
  onLacksPermission: () => void,
) {
  const db = useDatabase();
  const [entered, setEntered] = useState(() => reminderDraft(reminder));
  const [checkedAt, setCheckedAt] = useState(Date.now);
  const isBuiltIn = reminder !== null && isCutNudgeReminder(reminder);

  const draft = withoutDeletedTag(entered, mealTags);
  const problemAt = (timeMs: number) => (isBuiltIn ? null : draftProblem(draft, timeMs));

  const change = (patch: Partial<ReminderDraft>) => {
    setEntered((current) => ({ ...current, ...patch }));
    setCheckedAt(Date.now());
  };

  const { save, isSaving } = useSaveGuard(async () => {
    // The time of a one-off may have passed since the last change.
    const now = Date.now();
    setCheckedAt(now);
    if (problemAt(now)) return false;
    await saveReminder(db, reminder, draft, onLacksPermission);
    return onClose;
  });

  return { isBuiltIn, draft, problem: problemAt(checkedAt), change, save, isSaving };
}

function withoutDeletedTag(draft: ReminderDraft, { tags, loading, error }: MealTags) {
  const isKnown = loading || error || tags.some((tag) => tag.id === draft.tagId);
  return isKnown ? draft : { ...draft, tagId: null };
}
