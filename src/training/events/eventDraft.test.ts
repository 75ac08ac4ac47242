import { mapEventRow } from "@/records/eventRecord";
import type { FuelTier } from "@/records/fuelTiers";
import type { EventTableRow } from "@/records/rows.types";
import { draftOf, exampleMinutes, toEvent, withMinutes, withTier } from "./eventDraft";

const race = mapEventRow({
  id: "race",
  source: "intervals",
  name: "Marathon",
  date: "2026-05-03",
  kind: "event",
  distance_m: 42_195,
  fuel_plan: 0,
} as EventTableRow);

test.each<[string, FuelTier, number | null]>([
  ["89", "medium", 89],
  ["90", "long", 90],
  ["240", "ultra", 240],
  ["0", "short", null],
  ["2h", "short", null],
  ["", "short", null],
])("%s minutes make an event %s", (text, tier, minutes) => {
  const draft = withMinutes(draftOf(null), text);
  expect(toEvent(draft, null, "new")).toMatchObject({ fuel_tier: tier, expected_min: minutes });
});

test.each<[string, FuelTier, string]>([
  ["", "ultra", "360"],
  ["150", "medium", "75"],
  ["170", "long", "170"],
])("with %s minutes, the choice of %s leaves %s", (text, tier, left) => {
  expect(withTier(withMinutes(draftOf(null), text), tier).minutesText).toBe(left);
});

test("the example suits the event while it suits the chosen length", () => {
  expect(exampleMinutes(race, "long")).toBe(232);
  expect(exampleMinutes(race, "ultra")).toBe(360);
});

test("a race from the platform keeps its name and date, and gets the length that is shown", () => {
  const draft = { ...draftOf(race), name: "Mine", date: "2026-01-01" };
  expect(toEvent(draft, race, race.id)).toMatchObject({
    name: "Marathon",
    date: "2026-05-03",
    fuel_tier: "long",
    expected_min: null,
    fuel_plan: false,
  });
});
