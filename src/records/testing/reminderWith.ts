import type { Reminder } from "@/records/reminder";

/** Daily at 09:00, or what the fields say instead. */
export function reminderWith(fields: Partial<Reminder> = {}): Reminder {
  return {
    id: "1",
    label: "",
    hour: 9,
    minute: 0,
    enabled: true,
    conditionTagId: null,
    weekdays: [],
    date: null,
    endHour: null,
    intervalHours: null,
    kind: null,
    ...fields,
  };
}
