import { toEventMetrics, toSessionMetrics } from "./calendarMetrics";
import type { IntervalsPlannedSession, IntervalsRace } from "./intervals.types";

test("a race keeps its description and planned time", () => {
  const race: IntervalsRace = {
    id: "1",
    name: "Marathon",
    date: "2026-05-04",
    priority: "A",
    sport: "Run",
    distanceM: 42195,
    description: " Hilly\n",
    plannedTimeS: 14400,
  };
  expect(toEventMetrics(race)).toEqual({ description: "Hilly", plannedTimeS: 14400 });
  expect(toEventMetrics({ ...race, description: null, plannedTimeS: null })).toEqual({});
});

test("a planned workout keeps what the platform knows, and nothing of the user's", () => {
  const workout: IntervalsPlannedSession = {
    id: "2",
    name: "Intervals",
    date: "2026-05-04",
    sport: "Ride",
    description: "- 10m 60%\n",
    plannedTimeS: 600,
    plannedLoad: 0,
    plannedIntensityPct: null,
    steps: [],
    pairedActivityId: "i7",
  };
  const reply = { ...workout, manualDone: true, estKcalOverride: 5 };
  expect(toSessionMetrics(reply)).toEqual({
    description: "- 10m 60%",
    plannedTimeS: 600,
    plannedLoad: 0,
    sport: "Ride",
    pairedActivityId: "i7",
  });
});
