import { byDate, isCalendarDate } from "@/values/dates";
import { dayOrNull, type Fields, numberOrNull, readRecords } from "@/values/fields";
import { athletePath, requestIntervals } from "./requestIntervals";

export interface WellnessDay {
  date: string;
  restingHr: number | null;
  hrv: number | null;
  sleepSecs: number | null;
  sleepScore: number | null;
  readiness: number | null;
  fatigue: number | null;
  soreness: number | null;
  stress: number | null;
  mood: number | null;
  motivation: number | null;
}

/** By date; both days belong to the range. */
export async function getWellness(
  apiKey: string,
  athleteId: string,
  oldest: string,
  newest: string,
  signal?: AbortSignal,
): Promise<WellnessDay[]> {
  const path = `${athletePath(athleteId)}/wellness?oldest=${oldest}&newest=${newest}`;
  const reply = await requestIntervals(apiKey, path, { signal });
  return readRecords(reply)
    .flatMap((fields) => readWellnessDay(fields) ?? [])
    .sort(byDate);
}

function readWellnessDay(fields: Fields): WellnessDay | null {
  const date = dayOrNull(fields.id);
  if (date === null || !isCalendarDate(date)) return null;
  return {
    date,
    restingHr: numberOrNull(fields.restingHR),
    hrv: numberOrNull(fields.hrv),
    sleepSecs: numberOrNull(fields.sleepSecs),
    sleepScore: numberOrNull(fields.sleepScore),
    readiness: numberOrNull(fields.readiness),
    fatigue: numberOrNull(fields.fatigue),
    soreness: numberOrNull(fields.soreness),
    stress: numberOrNull(fields.stress),
    mood: numberOrNull(fields.mood),
    motivation: numberOrNull(fields.motivation),
  };
}
