import type { ActivityMessage } from "@/training/intervals/api/activityMessages";

/*
 * The user's note on an activity and its AI analysis are messages in its chat on the training platform,
 * so that every device shows them. The text at their start tells them from what people write there.
 */

const ANALYSIS_MARKER = "[Fenmora analysis]";
/** Begins analyses that older versions of the app have posted. */
const WEEK_ANALYSIS_MARKER = "[Fenmora week analysis]";
const NOTE_MARKER = "[Fenmora note]";

export function isAnalysisMessage(content: string): boolean {
  return startsWithOne(content, [ANALYSIS_MARKER, WEEK_ANALYSIS_MARKER]);
}

export function isNoteMessage(content: string): boolean {
  return startsWithOne(content, [NOTE_MARKER]);
}

/** The last one counts; older ones may have stayed when it replaced them. */
export function findStoredAnalysis(messages: readonly ActivityMessage[]): ActivityMessage | null {
  return messages.findLast(({ content }) => isAnalysisMessage(content)) ?? null;
}

export function findStoredNote(messages: readonly ActivityMessage[]): ActivityMessage | null {
  return messages.findLast(({ content }) => isNoteMessage(content)) ?? null;
}

/** The text of an analysis message. */
export function stripMarker(text: string): string {
  return withoutStart(text, [ANALYSIS_MARKER, WEEK_ANALYSIS_MARKER]);
}

export function stripNoteMarker(text: string): string {
  return withoutStart(text, [NOTE_MARKER]);
}

/** What to post as an analysis message. */
export function withMarker(text: string): string {
  return `${ANALYSIS_MARKER}\n\n${text.trim()}`;
}

export function withNoteMarker(text: string): string {
  return `${NOTE_MARKER}\n\n${text.trim()}`;
}

function startsWithOne(text: string, markers: readonly string[]): boolean {
  return markers.some((marker) => text.trimStart().startsWith(marker));
}

function withoutStart(text: string, markers: readonly string[]): string {
  const start = text.trimStart();
  const marker = markers.find((candidate) => start.startsWith(candidate));
  return marker === undefined ? text : start.slice(marker.length).trim();
}
