import { sessionStatus } from "@/values/sessionStatus";
import type { EventRecord } from "./eventRecord";
import {
  effectiveSessionEstimate,
  plannedOverlay,
  visiblePlannedSessions,
} from "./plannedSessions";
import { type SessionMetrics, serializeSessionMetrics } from "./sessionMetrics";

const today = "2026-05-04";
const yesterday = "2026-05-03";

const session = (metrics: SessionMetrics, date = today) =>
  ({ kind: "session", date, event_json: serializeSessionMetrics(metrics) }) as EventRecord;

test("a session is done, missed or still planned", () => {
  expect(sessionStatus(yesterday, null, today, false)).toBe("missed");
  expect(sessionStatus(yesterday, "", today, undefined)).toBe("missed");
  expect(sessionStatus(today, null, today, false)).toBe("planned");
  expect(sessionStatus(yesterday, "i1", today, false)).toBe("done");
  expect(sessionStatus("2026-05-05", null, today, true)).toBe("done");
  const open = [session({}), session({ sport: "Run" }, yesterday)];
  const done = [session({ manualDone: true }), session({ pairedActivityId: "i1" }, yesterday)];
  expect(visiblePlannedSessions([...done, ...open], today)).toEqual(open);
});

test("the user's figures replace those of the description", () => {
  const description = "EST_KCAL: 540\nEST_CARB_PCT: 62\nEST_CARB_NOTE: assumed";
  expect(effectiveSessionEstimate({ description, estKcalOverride: 600 })).toEqual({
    kcal: 600,
    carbPct: 62,
    carbAssumed: true,
  });
  expect(effectiveSessionEstimate({ description, estCarbPctOverride: 0 })).toEqual({
    kcal: 540,
    carbPct: 0,
    carbAssumed: false,
  });
  expect(effectiveSessionEstimate(null)).toEqual({ kcal: null, carbPct: null, carbAssumed: false });
});

test("today's open sessions count when the user wants them to", () => {
  const open = [
    session({ estKcalOverride: 500 }),
    session({ estKcalOverride: 400, estCarbPctOverride: 50 }),
    session({ sport: "Run" }),
  ];
  const sessions = [...open, session({ estKcalOverride: 900, manualDone: true })];
  expect(plannedOverlay(sessions, today, today, true)).toEqual({
    sessions: open,
    kcal: 900,
    carbsG: 175,
    active: true,
  });
  const nothing = { kcal: 0, carbsG: 0, active: false };
  expect(plannedOverlay(sessions, today, today, false)).toEqual({ sessions: open, ...nothing });
  expect(plannedOverlay(sessions, yesterday, today, true)).toEqual({ sessions: [], ...nothing });
});
