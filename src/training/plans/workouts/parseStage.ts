import type { WorkoutIntensity, WorkoutStage } from "./workout.types";

/** "warm up 10m z1-z2 hr". What is wrong goes back to whoever wrote it. */
export function parseStage(text: string): WorkoutStage | { error: string } {
  const tokens = text.split(" ");
  if (tokens.includes("")) return { error: "unexpected extra spaces in stage" };

  const suffix = tokens.pop();
  if (suffix !== "hr" && suffix !== "Pace") {
    return { error: "stage must end with intensity and hr or Pace" };
  }
  const value = tokens.pop();
  const amount = tokens.pop();
  if (value === undefined || amount === undefined) return { error: "unparseable duration" };

  const length = parseAmount(amount);
  if (!length) return { error: `unparseable duration "${amount}"` };
  if (tokens.length === 0) return { error: "missing stage name" };

  const intensity = suffix === "hr" ? parseZones(value) : parsePace(value);
  if ("error" in intensity) return intensity;
  return { name: tokens.join(" "), amount, ...length, intensity };
}

/** "1h30m" or "0.4km"; null for whatever is no length. */
export function parseAmount(
  amount: string,
): Pick<WorkoutStage, "durationSec" | "distanceKm"> | null {
  const [, km] = /^(\d+(?:\.\d+)?)km$/.exec(amount) ?? [];
  if (km !== undefined) {
    return Number(km) > 0 ? { durationSec: null, distanceKm: Number(km) } : null;
  }
  const [, hours = 0, minutes = 0, seconds = 0] =
    /^(?:(\d+)h)?(?:(\d+)m)?(?:(\d+)s)?$/.exec(amount) ?? [];
  const durationSec = Number(hours) * 3600 + Number(minutes) * 60 + Number(seconds);
  return durationSec > 0 ? { durationSec, distanceKm: null } : null;
}

const ZONES = /^z(\d+)(?:-z(\d+))?$/;
const PACE = /^\d+:(\d\d)(?:-\d+:(\d\d))?$/;

type Parsed = WorkoutIntensity | { error: string };

function parseZones(value: string): Parsed {
  const [, first, second = first] = ZONES.exec(value) ?? [];
  if (first === undefined) {
    return PACE.test(value)
      ? { error: `pace "${value}" needs the Pace suffix, not hr` }
      : { error: `unparseable intensity "${value}"` };
  }
  const [zoneLo, zoneHi] = [Number(first), Number(second)];
  if ([zoneLo, zoneHi].some((zone) => zone < 1 || zone > 5)) {
    return { error: `zone out of range 1-5 in "${value}"` };
  }
  if (zoneLo > zoneHi) return { error: `inverted zone range "${value}"` };
  return { type: "hr", value, zoneLo, zoneHi };
}

function parsePace(value: string): Parsed {
  const [, first, second = first] = PACE.exec(value) ?? [];
  if (first === undefined) {
    return ZONES.test(value)
      ? { error: `zone "${value}" needs the hr suffix, not Pace` }
      : { error: `unparseable pace "${value}"` };
  }
  if (Number(first) > 59 || Number(second) > 59) {
    return { error: `pace seconds must be 00-59 in "${value}"` };
  }
  return { type: "pace", value };
}
