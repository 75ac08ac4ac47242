import { storedSessionToEvent } from "./planSessionEvent";
import { parseStoredSessions, storedEventIds } from "./storedWeek";
import { parseStoredSummary } from "./weekSummary";

test.each([null, "", "{", "[]", '{"version":2,"sessions":[]}', '{"version":1}'])(
  "%j holds no week",
  (text) => {
    expect(parseStoredSessions(text)).toBeNull();
    expect(parseStoredSummary(text)).toBeNull();
  },
);

test("what is damaged in a week doesn't hide the rest", () => {
  const run = { date: "2026-01-13", externalId: "run", name: "Run" };
  const sessions = [null, "run", { date: "2026-01-13" }, { externalId: "x", date: 5 }, run];
  expect(parseStoredSessions(JSON.stringify({ version: 1, sessions, warnings: null }))).toEqual({
    version: 1,
    week_summary: "",
    intervals_status: "not_synced",
    repaired: false,
    dropped: 0,
    warnings: [],
    sessions: [{ ...run, duration_min: 0, description: "", repaired: false, eventId: null }],
  });
  expect(parseStoredSummary('{"weekStart":5}')).toBeNull();
  expect(
    parseStoredSummary(
      '{"weekStart":"2026-01-12","planned":null,"aiText":{},"activities":[null,{"load":3,"comments":[5,"Hot"]}]}',
    ),
  ).toMatchObject({
    totalMinutes: 0,
    avgHr: null,
    planned: { total: 0, items: [] },
    activities: [{ load: 3, date: null, comments: ["Hot"] }],
    aiText: undefined,
  });
});

test("the ids of a week's workouts, also of those that wait for their deletion", () => {
  const session = (date: string, eventId: string) => ({ date, eventId, externalId: date });
  const week = parseStoredSessions(
    JSON.stringify({
      version: 1,
      sessions: [session("2026-01-12", "11"), session("2026-01-15", "12")],
      pending_delete_event_ids: ["11"],
    }),
  );
  expect(storedEventIds(week)).toEqual(["11", "12"]);
  expect(storedEventIds(week, "2026-01-14")).toEqual(["12", "11"]);
});

test("a planned session is shown as done when the week's summary says so", () => {
  const session = parseStoredSessions(
    '{"version":1,"sessions":[{"date":"2026-01-13","externalId":"a-1","name":"Run","duration_min":45,"description":"- run 45m z2 hr"}]}',
  )?.sessions[0];
  const summary = parseStoredSummary(
    '{"weekStart":"2026-01-12","planned":{"items":[{"date":"2026-01-13","name":"Run","status":"done"}]}}',
  );
  if (!session) throw new Error("The session was not read");
  expect(storedSessionToEvent(session, "Bieg", null)).toMatchObject({
    id: "plan:a-1",
    kind: "session",
    event_json: '{"description":"- run 45m z2 hr","plannedTimeS":2700,"sport":"Bieg"}',
  });
  expect(storedSessionToEvent(session, "Bieg", summary).event_json).toContain('"manualDone":true');
});
