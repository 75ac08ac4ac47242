import { twoDigits } from "@/values/numbers";

/** "45m", "2h" or "2h 05m". */
export function formatMinutes(minutes: number): string {
  const whole = Math.max(0, Math.round(minutes));
  const [hours, rest] = [Math.floor(whole / 60), whole % 60];
  if (hours === 0) return `${rest}m`;
  return rest === 0 ? `${hours}h` : `${hours}h ${twoDigits(rest)}m`;
}
