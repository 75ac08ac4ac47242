import { render, screen } from "@testing-library/react-native";
import "@/i18n/i18n";
import { mapEventRow } from "@/records/eventRecord";
import type { EventTableRow } from "@/records/rows.types";
import type { SessionMetrics } from "@/records/sessionMetrics";
import { useAnalyzedStore } from "../activities/analysis/useAnalyzedStore";
import { SessionRowBody } from "./SessionRowBody";

function show(date: string, metrics: SessionMetrics) {
  const row = { id: "s", kind: "session", name: "Intervals", date, sport: "Run" } as const;
  const session = {
    ...row,
    source: "manual",
    event_json: JSON.stringify(metrics),
  } as EventTableRow;
  render(<SessionRowBody session={mapEventRow(session)} onPress={() => {}} />);
}

beforeEach(() => jest.useFakeTimers({ now: new Date("2026-03-05T10:00") }));

test.each<[string, SessionMetrics, string, string]>([
  ["2026-03-05", {}, "Run", "Planned"],
  ["2026-03-04", { sport: "WeightTraining", estKcalOverride: 0 }, "Strength · ~0 kcal", "Missed"],
  [
    "2026-03-04",
    { sport: "Trail", plannedTimeS: 3600, plannedLoad: 64.6, manualDone: true },
    "Trail · 1:00:00 · 65 TSS",
    "Done",
  ],
  [
    "2026-03-09",
    { pairedActivityId: "i7", estKcalOverride: 600, estCarbPctOverride: 55 },
    "Run · ~600 kcal (330 kcal carbs)",
    "Done",
  ],
])("a session on %s with %j shows what is known of it", (date, metrics, details, status) => {
  show(date, metrics);
  expect(screen.getByText(details)).toBeTruthy();
  expect(screen.getByText(status)).toBeTruthy();
});

test("a session is marked once its activity is analysed", () => {
  const { setAnalyzed } = useAnalyzedStore.getState();
  setAnalyzed("intervals-i7", true);
  show("2026-03-05", { pairedActivityId: "i8" });
  expect(screen.queryByLabelText("Analyzed")).toBeNull();
  show("2026-03-05", { pairedActivityId: "i7" });
  expect(screen.getByLabelText("Analyzed")).toBeTruthy();
});
