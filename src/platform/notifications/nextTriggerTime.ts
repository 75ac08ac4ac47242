import type { NotificationTrigger } from "./notifications.types";

/** The first time after `afterMs` at which the trigger fires, or null when there is none. */
export function nextTriggerTime(trigger: NotificationTrigger, afterMs: number): number | null {
  switch (trigger.type) {
    case "date":
      return trigger.timeMs > afterMs ? trigger.timeMs : null;
    case "timeInterval":
      return afterMs + trigger.seconds * 1000;
    case "daily":
      return nextClockTime(afterMs, trigger.hour, trigger.minute, () => true);
    case "weekly":
      return nextClockTime(
        afterMs,
        trigger.hour,
        trigger.minute,
        (day) => day.getDay() + 1 === trigger.weekday,
      );
  }
}

/** Steps by calendar days, not by 24 hours: a day on which the clocks change is shorter or longer. */
function nextClockTime(
  afterMs: number,
  hour: number,
  minute: number,
  isWanted: (day: Date) => boolean,
): number {
  const after = new Date(afterMs);
  for (let days = 0; days <= 7; days++) {
    const time = new Date(
      after.getFullYear(),
      after.getMonth(),
      after.getDate() + days,
      hour,
      minute,
    );
    if (time.getTime() > afterMs && isWanted(time)) return time.getTime();
  }
  throw new RangeError("The trigger names no day of the week.");
}
