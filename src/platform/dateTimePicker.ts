import { DateTimePickerAndroid } from "@react-native-community/datetimepicker";
import { atLocalNoon, toLocalISO } from "@/values/dates";
import type { DateTimePicker } from "./dateTimePicker.types";

type PickerOptions = Parameters<typeof DateTimePickerAndroid.open>[0];

export const dateTimePicker: DateTimePicker = {
  pickDate: async ({ value, min, max }) => {
    const picked = await pick({
      mode: "date",
      display: "calendar",
      value: atLocalNoon(value),
      minimumDate: min ? atLocalNoon(min) : undefined,
      maximumDate: max ? atLocalNoon(max) : undefined,
    });
    return picked && toLocalISO(picked);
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
