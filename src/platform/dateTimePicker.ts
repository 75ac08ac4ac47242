import { DateTimePickerAndroid } from "@react-native-community/datetimepicker";
import type { DateTimePicker } from "./dateTimePicker.types";

type PickerOptions = Parameters<typeof DateTimePickerAndroid.open>[0];

export const dateTimePicker: DateTimePicker = {
  pickDate: async ({ value, min, max }) => {
    const picked = await pick({
      mode: "date",
      display: "calendar",
      value: atNoon(value),
      minimumDate: min ? atNoon(min) : undefined,
      maximumDate: max ? atNoon(max) : undefined,
    });
    return picked && toDay(picked);
  },
  pickTime: async ({ hour, minute, is24Hour }) => {
    // Today may be a day on which the clocks change and this time is missing.
    const value = new Date(2000, 0, 1, hour, minute);
    const picked = await pick({ mode: "time", display: "clock", value, is24Hour });
    return picked && { hour: picked.getHours(), minute: picked.getMinutes() };
  },
};

function pick(options: PickerOptions): Promise<Date | null> {
  return new Promise((resolve, reject) => {
    DateTimePickerAndroid.open({
      ...options,
      onValueChange: (_event, date) => resolve(date),
      onDismiss: () => resolve(null),
      onError: reject,
    });
  });
}

/** Noon exists on every day and lies far from the neighbouring days. */
function atNoon(day: string): Date {
  return new Date(`${day}T12:00:00`);
}

function toDay(date: Date): string {
  const month = String(date.getMonth() + 1).padStart(2, "0");
  const dayOfMonth = String(date.getDate()).padStart(2, "0");
  return `${date.getFullYear()}-${month}-${dayOfMonth}`;
}
