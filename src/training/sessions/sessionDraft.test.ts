import { mapEventRow } from "@/records/eventRecord";
import type { EventTableRow } from "@/records/rows.types";
import { parseSessionMetrics, type SessionMetrics } from "@/records/sessionMetrics";
import { type SessionDraft, sessionDraftOf, toSession } from "./sessionDraft";

function stored(metrics: SessionMetrics) {
  const row = { id: "s", kind: "session", name: "Run", date: "2026-03-05", source: "manual" };
  return mapEventRow({ ...row, event_json: JSON.stringify(metrics) } as EventTableRow);
}

test.each<[string, SessionMetrics, Partial<SessionDraft>, SessionMetrics]>([
  [
    "typed figures are stored as whole ones",
    {},
    { minutesText: "45.5", loadText: "64.6", kcalText: "600.4", carbPctText: "55.6" },
    { plannedTimeS: 2730, plannedLoad: 65, estKcalOverride: 600, estCarbPctOverride: 56 },
  ],
  [
    "figures that say nothing are removed",
    { plannedTimeS: 60, plannedLoad: 5, estKcalOverride: 5, estCarbPctOverride: 5 },
    { minutesText: "0", loadText: "", kcalText: "-5", carbPctText: "101" },
    {},
  ],
  ["no carbohydrates are a share too", {}, { carbPctText: "0" }, { estCarbPctOverride: 0 }],
  ["a blank share is none", { estCarbPctOverride: 5 }, { carbPctText: " " }, {}],
  [
    "what the form doesn't show stays, to the second",
    { plannedTimeS: 2730, plannedIntensityPct: 70, steps: [1], manualDone: true },
    {},
    { plannedTimeS: 2730, plannedIntensityPct: 70, steps: [1], manualDone: true },
  ],
  [
    "a session done by its activity gets no mark",
    { pairedActivityId: "i7" },
    { isDone: true },
    { pairedActivityId: "i7" },
  ],
  ["the mark is set", {}, { isDone: true }, { manualDone: true }],
  ["the mark is removed", { manualDone: true }, { isDone: false }, {}],
  ["an unknown sport becomes the one that is shown", { sport: "Yoga" }, {}, {}],
])("%s", (_, before, typed, after) => {
  const session = stored(before);
  const { event_json } = toSession({ ...sessionDraftOf(session), ...typed }, session, "s");
  expect(parseSessionMetrics(event_json)).toEqual({ sport: "Run", ...after });
});
