import type { DateTimePicker, TimeOfDay } from "./dateTimePicker.types";

let date: string | null = null;
let time: TimeOfDay | null = null;

export const dateTimePicker: DateTimePicker = {
  pickDate: async () => date,
  pickTime: async () => time,
};

/** Sets what the user picks from now on; null leaves the dialog without choosing. */
export function setPickedDate(next: string | null) {
  date = next;
}

export function setPickedTime(next: TimeOfDay | null) {
  time = next;
}
