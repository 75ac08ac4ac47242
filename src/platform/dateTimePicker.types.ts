export interface TimeOfDay {
  hour: number;
  minute: number;
}

/** The system's dialogs for a day and a time. Both give null when the user leaves without choosing. */
export interface DateTimePicker {
  /** Days are local dates, "YYYY-MM-DD". */
  pickDate(options: { value: string; min?: string; max?: string }): Promise<string | null>;
  pickTime(options: TimeOfDay & { is24Hour: boolean }): Promise<TimeOfDay | null>;
}
