import type { EventRecord } from "@/records/eventRecord";
import type { TrainingPlanRow } from "@/records/rows.types";
import { buildPromptTarget } from "../coach/promptFacts";
import { listBEvents } from "../periodization/listBEvents";
import { formatMinutes } from "./formatMinutes";
import { groupPlans } from "./groupPlans";
import { planReferenceDate } from "./planDates";
import { planTargetName } from "./planTargetName";

test("plans that ended last come first", () => {
  const plan = (id: string, status: string, ended_at: string | null) =>
    ({ id, status, ended_at }) as TrainingPlanRow;
  const { active, ended } = groupPlans([
    plan("never", "ended", null),
    plan("March", "ended", "2026-03-01T10:00:00.000Z"),
    plan("now", "active", null),
    plan("May", "ended", "2026-05-01T10:00:00.000Z"),
  ]);
  expect([active, ended].map((plans) => plans.map(({ id }) => id))).toEqual([
    ["now"],
    ["May", "March", "never"],
  ]);
});

test("an ended plan is shown as it stood on its last day", () => {
  // Past midnight in Warsaw.
  const ended_at = "2026-03-01T23:30:00.000Z";
  expect(planReferenceDate({ status: "ended", ended_at }, "2026-05-01")).toBe("2026-03-02");
  expect(planReferenceDate({ status: "ended", ended_at: "?" }, "2026-05-01")).toBe("2026-05-01");
  expect(planReferenceDate({ status: "active", ended_at }, "2026-05-01")).toBe("2026-05-01");
});

test.each([
  ["event", null, "City 10k", "City 10k"],
  ["event", null, null, ""],
  ["text", "Half marathon", null, "Half marathon"],
] as const)("a plan for an %s %s with the event %s is called %j", (kind, text, event, name) => {
  expect(planTargetName({ target_kind: kind, target_text: text }, event)).toBe(name);
});

test("the coach is told of the event while it is known", () => {
  const plan = { target_kind: "event", target_text: null, event_date: null } as const;
  const event = { name: "Ultra", date: "2026-06-01", long_event: true } as EventRecord;
  expect(buildPromptTarget(plan, event)).toMatchObject({
    kind: "event",
    text: "Ultra",
    eventDate: "2026-06-01",
    longEvent: true,
  });
  expect(buildPromptTarget(plan, null)).toMatchObject({ kind: "text", text: "", longEvent: false });
});

test("the events between the start and the race are B events", () => {
  const dates = ["2026-05-01", "2026-03-10", "2026-03-01", "2026-04-01", "2026-05-01"];
  const events = dates.map((date, index) => ({ id: String(index), date }) as EventRecord);
  const found = (eventDate: string | null) =>
    listBEvents(events, "2026-03-01", eventDate, "3").map(({ date }) => date);
  expect(found("2026-05-01")).toEqual(["2026-03-10"]);
  expect(found("2026-06-01")).toEqual(["2026-03-10", "2026-05-01", "2026-05-01"]);
  expect(found(null)).toEqual([]);
});

test("minutes are told in hours", () => {
  expect([-5, 0, 45, 59.5, 125].map(formatMinutes)).toEqual(["0m", "0m", "45m", "1h", "2h 05m"]);
});
