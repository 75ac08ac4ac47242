import { render, screen } from "@testing-library/react-native";
import "@/i18n/i18n";
import { blankEvent } from "@/records/blankEvent";
import type { EventRecord } from "@/records/eventRecord";
import type { SessionMetrics } from "@/records/sessionMetrics";
import { SessionEstimateSheet } from "./SessionEstimateSheet";

test.each<[string, string, SessionMetrics]>([
  ["was marked done", "Edit burned kcal", { manualDone: true }],
  ["has an activity, whose energy counts", "Edit estimate", { pairedActivityId: "i7" }],
])("for a session that %s the sheet is called %s", async (_, title, metrics) => {
  const session: EventRecord = {
    ...blankEvent,
    ...{ id: "s", kind: "session", name: "Run", date: "2026-03-05" },
    event_json: JSON.stringify(metrics),
  };
  render(<SessionEstimateSheet visible session={session} onSave={jest.fn()} onClose={jest.fn()} />);
  expect(await screen.findByText(title)).toBeTruthy();
});
