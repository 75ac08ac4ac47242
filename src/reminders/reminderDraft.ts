import {
  isOneOffPast,
  keepOneForm,
  type Reminder,
  type ReminderRecurrence,
  reminderForm,
} from "@/records/reminder";
import { todayISO } from "@/values/dates";

export type ReminderMode = "repeat" | "oneoff" | "hourly";

/** What the form holds. The fields of the modes that are not chosen keep their values. */
export interface ReminderDraft {
  label: string;
  hour: number;
  minute: number;
  /** Waits for an entry with a tag, in place of a time. */
  isConditional: boolean;
  tagId: string | null;
  mode: ReminderMode;
  weekdays: number[];
  date: string;
  endHour: number;
  intervalHours: number;
}

/** The form of a new reminder, or of the one to edit. */
export function reminderDraft(reminder: Reminder | null): ReminderDraft {
  return {
    label: reminder?.label ?? "",
    hour: reminder?.hour ?? 8,
    minute: reminder?.minute ?? 0,
    isConditional: Boolean(reminder?.conditionTagId),
    tagId: reminder?.conditionTagId ?? null,
    mode: reminder ? MODE_OF_FORM[reminderForm(reminder).type] : "repeat",
    weekdays: reminder?.weekdays ?? [],
    date: reminder?.date ?? todayISO(),
    endHour: reminder?.endHour ?? 20,
    intervalHours: reminder?.intervalHours ?? 2,
  };
}

const MODE_OF_FORM = {
  tag: "repeat",
  hourly: "hourly",
  oneOff: "oneoff",
  weekly: "repeat",
  daily: "repeat",
} as const satisfies Record<ReturnType<typeof reminderForm>["type"], ReminderMode>;

/** What keeps a draft from being saved. */
export type DraftProblem = "tagMissing" | "pastDate" | "endBeforeStart" | "labelMissing";

export function draftProblem(draft: ReminderDraft, nowMs: number): DraftProblem | null {
  const { isConditional, tagId, mode, date, hour, minute, endHour, label } = draft;
  if (isConditional) {
    if (tagId === null) return "tagMissing";
  } else {
    if (mode === "oneoff" && isOneOffPast(date, hour, minute, nowMs)) return "pastDate";
    if (mode === "hourly" && endHour < hour) return "endBeforeStart";
  }
  return label.trim() ? null : "labelMissing";
}

/** What the draft's mode says of when the reminder fires. */
export function buildRecurrence(draft: ReminderDraft): Required<ReminderRecurrence> {
  const { isConditional, tagId, mode, weekdays, date, endHour, intervalHours } = draft;
  return keepOneForm(isConditional ? tagId : null, {
    weekdays,
    date: mode === "oneoff" ? date : null,
    endHour: mode === "hourly" ? endHour : null,
    intervalHours,
  });
}
