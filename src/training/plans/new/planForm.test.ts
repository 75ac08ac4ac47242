import type { EventRecord } from "@/records/eventRecord";
import { PLAN_SPORTS } from "@/records/planSports";
import { buildNewTrainingPlan } from "./buildNewTrainingPlan";
import { validateStartPlanForm } from "./planFormErrors";
import { type PlanFormValues, resolveHours } from "./planFormValues";

const today = "2026-12-25";

// Each event is called by its date.
const events = ["2026-12-25", "2026-12-31", "2027-01-01", "2027-03-28"].map(
  (date) => ({ id: date, name: "Race", date }) as EventRecord,
);

const valid: PlanFormValues = {
  targetKind: "event",
  eventId: "2027-03-28",
  targetText: "",
  level: "intermediate",
  hoursText: "12",
  sports: PLAN_SPORTS,
  startDate: "2026-12-26",
  availabilityNote: "",
};

test.each<[Partial<PlanFormValues>, ReturnType<typeof validateStartPlanForm>]>([
  [{}, null],
  [{ eventId: "deleted" }, "eventRequired"],
  [{ eventId: "2026-12-25" }, "eventPast"],
  [{ eventId: "2026-12-31" }, "eventTooSoon"],
  [{ eventId: "2027-01-01" }, null],
  [{ targetKind: "text", targetText: " " }, "textRequired"],
  [{ targetKind: "text", targetText: "10 km", startDate: "2028-01-01" }, null],
  [{ sports: [] }, "sportsRequired"],
  [{ startDate: "2027-02-30" }, "startInvalid"],
  [{ startDate: "2026-12-24" }, "startPast"],
  [{ startDate: "2026-12-25" }, null],
  [{ startDate: "2027-03-28" }, null],
  [{ startDate: "2027-03-29" }, "startAfterEvent"],
  [{ hoursText: "0" }, "hoursInvalid"],
  [{ hoursText: "0", eventId: "2026-12-31" }, "eventTooSoon"],
])("a form with %j has the error %s", (changes, error) => {
  expect(validateStartPlanForm({ ...valid, ...changes }, events, today)).toBe(error);
});

test.each([
  ["7,5", "", 7.5],
  [" 7.25 ", "", 7.3],
  ["168", "", 168],
  [" ", "Monday off", null],
  [" ", " ", "invalid"],
  ["0.5", "Monday off", "invalid"],
  ["169", "", "invalid"],
  ["1,5,0", "", "invalid"],
  ["abc", "", "invalid"],
])("%j hours with the note %j are %s", (text, note, expected) => {
  const result = resolveHours(text, note);
  expect(result.ok ? result.hours : "invalid").toBe(expected);
});

test("a plan holds what its form says", () => {
  const build = (changes: Partial<PlanFormValues>) => {
    const attachments = [{ name: "a.gpx", mime: "text/xml", size: 1, uri: "file:///a.gpx" }];
    const context = { id: "plan-1", today, events, attachments };
    const built = buildNewTrainingPlan({ ...valid, ...changes }, context);
    return built.ok && built.plan;
  };
  expect(build({ targetText: "typed before", sports: ["swim", "run"] })).toMatchObject({
    target_event_id: "2027-03-28",
    target_text: null,
    event_date: "2027-03-28",
    total_weeks: 14,
    sports_json: '["run","swim"]',
    attachments_json: '[{"name":"a.gpx","mime":"text/xml","size":1}]',
    availability_note: null,
  });
  // The event stays chosen behind a goal in words.
  const goal = { targetKind: "text", targetText: ` ${"x".repeat(250)}`, hoursText: "" } as const;
  expect(build({ ...goal, availabilityNote: " Monday off " })).toMatchObject({
    target_event_id: null,
    target_text: "x".repeat(200),
    event_date: null,
    total_weeks: null,
    hours_per_week: null,
    availability_note: "Monday off",
  });
});
