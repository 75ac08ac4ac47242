import { daysBetween, shiftDay } from "@/values/dates";

export const addDaysISO = shiftDay;
export const daysBetweenISO = daysBetween;

/** Events, sessions and the event of pre-event mode are dated at most this far ahead by hand. */
export const MANUAL_EVENT_MAX_LOOKAHEAD_DAYS = 730;
