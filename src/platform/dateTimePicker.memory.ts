import type { ClockTime } from "@/values/dates";
import type { DateTimePicker } from "./dateTimePicker.types";

let date: string | null = null;
let time: ClockTime | null = null;

export const dateTimePicker: DateTimePicker = {
  pickDate: async () => date,
  pickTime: async () => time,
};

/** Sets what the user picks from now on; null leaves the dialog without choosing. */
export function setPickedDate(next: string | null) {
  date = next;
}

export function setPickedTime(next: ClockTime | null) {
  time = next;
}
