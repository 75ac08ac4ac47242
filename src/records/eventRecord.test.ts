import { mapEventRow } from "./eventRecord";
import { withProfileBooleans } from "./profile";
import type { EventTableRow, ProfileTableRow } from "./rows.types";

test("a stored event is cleaned", () => {
  const row = { source: "import", priority: "a", kind: null, fuel_tier: "huge", is_race: 1 };
  expect(mapEventRow(row as unknown as EventTableRow)).toMatchObject({
    source: "manual",
    priority: null,
    kind: "event",
    fuel_tier: null,
    is_race: true,
    fuel_plan: false,
    expected_min: null,
  });
  const session = { source: "intervals", priority: "B", kind: "session", fuel_tier: "ultra" };
  expect(mapEventRow(session as EventTableRow)).toMatchObject(session);
});

test("a stored profile gets its switches and keeps the rest", () => {
  const row = { id: 1, weight_kg: 70, cut_breaks_enabled: 1, pre_event_active: 0 };
  expect(withProfileBooleans({ ...row, pre_event_tier: "huge" } as ProfileTableRow)).toMatchObject({
    id: 1,
    weight_kg: 70,
    cut_breaks_enabled: true,
    pre_event_active: false,
    pre_event_tier: null,
  });
});
