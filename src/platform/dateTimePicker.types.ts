import type { ClockTime } from "@/values/dates";

/** The system's dialogs for a day and a time. Both give null when the user leaves without choosing. */
export interface DateTimePicker {
  /** Days are local dates, "YYYY-MM-DD". */
  pickDate(options: { value: string; min?: string; max?: string }): Promise<string | null>;
  pickTime(options: ClockTime & { is24Hour: boolean }): Promise<ClockTime | null>;
}
