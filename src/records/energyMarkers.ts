import type { SessionEnergyEstimate } from "./sessionEnergy";

/**
 * The energy estimate of a planned session travels to the training platform and back as lines at
 * the end of the session's description.
 */
export function withEnergyMarkers(text: string, estimate: SessionEnergyEstimate | null): string {
  if (!estimate) return text;
  const lines = [`EST_KCAL: ${estimate.kcal}`, `EST_CARB_PCT: ${estimate.carbPct}`];
  if (estimate.carbAssumed) lines.push("EST_CARB_NOTE: assumed");
  return `${withoutEnergyMarkers(text)}\n\n${lines.join("\n")}`;
}

/** What people are to read of a description. */
export function withoutEnergyMarkers(text: string): string {
  return text.replace(MARKER_LINES, "").trimEnd();
}

// The white space reaches over the blank lines before a marker, so that they don't pile up. It has an
// end, or a text of blank lines, each of which could begin a marker, would take minutes.
const MARKER_LINES = /^\s{0,20}EST_(?:KCAL|CARB_PCT|CARB_NOTE):.*$/gm;

export interface EstimateTags {
  kcal: number | null;
  carbPct: number | null;
  carbAssumed: boolean;
}

/** Finds the values anywhere in the text: the platform and its users may have moved the lines. */
export function parseEstFromDescription(text: string | null | undefined): EstimateTags {
  return {
    kcal: numberIn(text, /EST_KCAL:\s*(-?\d+(?:\.\d+)?)/),
    carbPct: numberIn(text, /EST_CARB_PCT:\s*(-?\d+(?:\.\d+)?)/),
    carbAssumed: /EST_CARB_NOTE:\s*assumed/.test(text ?? ""),
  };
}

function numberIn(text: string | null | undefined, pattern: RegExp): number | null {
  const digits = text?.match(pattern)?.[1];
  return digits === undefined ? null : Number(digits);
}
