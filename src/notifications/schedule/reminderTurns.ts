import { Turns } from "@/values/Turns";

const turnsByReminder = new Map<string, Turns>();

/**
 * Whatever schedules or cancels notifications of one reminder takes a turn: a reminder switched off
 * while it is still being scheduled must end up silent.
 */
export function reminderTurns(reminderId: string): Turns {
  const turns = turnsByReminder.get(reminderId) ?? new Turns();
  turnsByReminder.set(reminderId, turns);
  return turns;
}
