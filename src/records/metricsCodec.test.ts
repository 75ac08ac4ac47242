import { parseActivityMetrics, serializeActivityMetrics } from "./activityMetrics";
import { parseEventMetrics, serializeEventMetrics } from "./eventMetrics";
import {
  parseSessionMetrics,
  type SessionMetrics,
  serializeSessionMetrics,
} from "./sessionMetrics";

test.each([null, "", "{", "null", "[]", "5", "{}", '{"sport":"","description":"  ","other":1}'])(
  "%j holds no metrics",
  (text) => {
    expect(parseActivityMetrics(text)).toBeNull();
    expect(parseEventMetrics(text)).toBeNull();
    expect(parseSessionMetrics(text)).toBeNull();
  },
);

test("what a key doesn't accept is left out", () => {
  expect(
    parseActivityMetrics('{"avgHr":"140","maxHr":1e999,"distanceM":0,"sport":" run","laps":3}'),
  ).toEqual({ sport: " run", distanceM: 0 });
  expect(
    parseSessionMetrics(
      '{"manualDone":false,"steps":[],"pairedActivityId":"  ","plannedLoad":null}',
    ),
  ).toBeNull();
});

test("equal contents give equal texts, whatever the order they came in", () => {
  const session: SessionMetrics = {
    estKcalOverride: 600,
    manualDone: true,
    steps: [{ power: { value: 80 }, duration: 60 }],
    description: " Intervals\n",
    plannedTimeS: 3600,
  };
  expect(serializeSessionMetrics(session)).toBe(
    '{"description":"Intervals","plannedTimeS":3600,"manualDone":true,' +
      '"steps":[{"power":{"value":80},"duration":60}],"estKcalOverride":600}',
  );
  expect(serializeActivityMetrics({ normWatts: 210, movingTimeS: 60, sport: "ride" })).toBe(
    '{"sport":"ride","movingTimeS":60,"normWatts":210}',
  );
  expect(serializeEventMetrics({ plannedTimeS: 60, description: "Hilly" })).toBe(
    '{"description":"Hilly","plannedTimeS":60}',
  );
});

test("a column without contents is null", () => {
  expect(serializeEventMetrics({ description: " " })).toBeNull();
  expect(serializeSessionMetrics(null)).toBeNull();
  expect(serializeActivityMetrics({ avgHr: Number.NaN })).toBeNull();
});
