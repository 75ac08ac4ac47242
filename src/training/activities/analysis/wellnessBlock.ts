import type { WellnessDay } from "@/training/intervals/api/getWellness";
import { fmt1, roundWhole, twoDigits } from "@/values/numbers";

type WellnessKey = Exclude<keyof WellnessDay, "date">;

const SCALE_NOTE =
  "Note: fatigue, soreness, stress, mood and motivation are small integers whose scale is not given; do not read a single value as good or bad, only compare days.";

/** In the order in which an AI prompt lists them. */
const PARTS: readonly [WellnessKey, (value: number) => string][] = [
  ["restingHr", (value) => `resting HR ${roundWhole(value)}`],
  ["hrv", (value) => `HRV ${fmt1(value)}`],
  ["sleepSecs", (value) => `sleep ${hoursText(value)} h`],
  ["sleepScore", (value) => `sleep score ${roundWhole(value)}`],
  ["readiness", (value) => `readiness ${roundWhole(value)}`],
  ["fatigue", (value) => `fatigue ${roundWhole(value)}`],
  ["soreness", (value) => `soreness ${roundWhole(value)}`],
  ["stress", (value) => `stress ${roundWhole(value)}`],
  ["mood", (value) => `mood ${roundWhole(value)}`],
  ["motivation", (value) => `motivation ${roundWhole(value)}`],
];

const WITHOUT_SCALE: readonly WellnessKey[] = [
  "fatigue",
  "soreness",
  "stress",
  "mood",
  "motivation",
];

/** How the athlete was, a line for each day that tells something; nothing when none does. */
export function wellnessBlock(days: readonly WellnessDay[]): string[] {
  const lines = days.flatMap((day) => {
    const parts = PARTS.flatMap(([key, write]) => {
      const value = day[key];
      return value === null ? [] : write(value);
    });
    return parts.length > 0 ? [day.date, ...parts].join(" | ") : [];
  });
  const needsNote = days.some((day) => WITHOUT_SCALE.some((key) => day[key] !== null));
  return needsNote ? [...lines, SCALE_NOTE] : lines;
}

function hoursText(seconds: number): string {
  const minutes = roundWhole(seconds / 60);
  return `${Math.floor(minutes / 60)}:${twoDigits(minutes % 60)}`;
}
