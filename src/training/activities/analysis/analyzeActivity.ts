/*
 * Gathers what intervals.icu knows of one activity, turns it into a prompt and sends that to the
 * chosen AI provider. The reads run side by side; the activity and its intervals are required,
 * while zones, wellness and messages fall back to empty lists. One abort signal goes to the reads
 * and to the AI call, and a failed read comes back as a status instead of an exception.
 */
import type { TFunction } from "i18next";
import { type AiAnalysisResult, generateAiAnalysis } from "@/ai/answers/generateAiAnalysis";
import { getAiPrompt } from "@/ai/prompts/aiPrompts";
import type { AiProvider } from "@/db/tables/aiProviders";
import { logFailure } from "@/platform/logFailure";
import { getActivityMessages } from "@/training/intervals/api/activityMessages";
import { getActivitiesInRange } from "@/training/intervals/api/getActivities";
import { getActivityIntervals } from "@/training/intervals/api/getActivityIntervals";
import { getSportZones } from "@/training/intervals/api/getSportZones";
import { getWellness } from "@/training/intervals/api/getWellness";
import { shiftDay } from "@/values/dates";
import { findStoredNote, stripNoteMarker } from "../chatMarkers";
import type { ActivityOnPlatform } from "../useActivityOnPlatform";
import { buildTrainingPrompt } from "./buildTrainingPrompt";

export interface AnalysisRequest {
  provider: AiProvider;
  /** What the user wants to know, possibly nothing. */
  question: string;
}

interface ActivityAnalysisInput extends ActivityOnPlatform, AnalysisRequest {
  /**
   * Has to be the day of the activity, which is looked for among the activities of this day only.
   */
  date: string;
  language: string;
  signal: AbortSignal;
  t: TFunction;
}

/** Asks an AI about an activity with all that the training platform knows of it. Never rejects. */
export async function analyzeActivity(input: ActivityAnalysisInput): Promise<AiAnalysisResult> {
  const { activityId, date, signal, t } = input;
  let known: Awaited<ReturnType<typeof readActivity>>;
  try {
    known = await readActivity(input);
  } catch (error) {
    // An abort can make the reads reject too. That is a cancellation, so it is neither logged nor
    // given a message.
    if (signal.aborted) return { status: "cancelled" };
    logFailure("Reading an activity to analyse")(error);
    return { status: "error", message: t("trainingAnalysis.errorGeneric") };
  }

  // A day may hold several activities, so the id decides.
  const activity = known.activities.find(({ id }) => id === activityId);
  if (!activity) return { status: "error", message: t("trainingAnalysis.errorNotFound") };
  const { type } = activity;
  const note = findStoredNote(known.messages);
  // The zones are the first whose sports include the activity's type. A type of null matches none,
  // and the prompt then says that zones are not available.
  const prompt = buildTrainingPrompt({
    activity,
    date,
    intervals: known.intervals,
    zones: known.zones.find(({ types }) => type !== null && types.includes(type)) ?? null,
    question: input.question,
    wellness: known.wellness,
    notes: note && stripNoteMarker(note.content),
    language: input.language,
  });
  const system = getAiPrompt("trainingAnalysisSystem");
  return generateAiAnalysis(input.provider, prompt, signal, t, system);
}

/**
 * The wellness heading in `buildTrainingPrompt` spells out 7 days, so the two have to change
 * together.
 */
const WELLNESS_DAYS = 7;

/** An analysis can do without the last three. */
async function readActivity(input: ActivityAnalysisInput) {
  const { apiKey, athleteId, activityId, date, signal } = input;
  // The day itself counts as one of the seven, hence 1 - 7 = -6: for 2026-03-05 the range starts
  // on 2026-02-27.
  const wellnessStart = shiftDay(date, 1 - WELLNESS_DAYS);
  const [activities, intervals, zones, wellness, messages] = await Promise.all([
    getActivitiesInRange(apiKey, athleteId, date, date, signal),
    getActivityIntervals(apiKey, activityId, signal),
    getSportZones(apiKey, athleteId, signal).catch(() => []),
    getWellness(apiKey, athleteId, wellnessStart, date, signal).catch(() => []),
    getActivityMessages(apiKey, activityId, signal).catch(() => []),
  ]);
  return { activities, intervals, zones, wellness, messages };
}
