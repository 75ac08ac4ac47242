import { render, screen } from "@testing-library/react-native";
import "@/i18n/i18n";
import { blankEvent } from "@/records/blankEvent";
import type { EventRecord } from "@/records/eventRecord";
import type { SessionMetrics } from "@/records/sessionMetrics";
import { AddSessionSheet } from "./AddSessionSheet";
import { SessionEstimateSheet } from "./SessionEstimateSheet";

test.each<[string, string, string, SessionMetrics]>([
  ["was marked done", "Edit burned kcal", "Kcal burned", { manualDone: true }],
  [
    "has an activity, whose energy counts",
    "Edit estimate",
    "Estimated kcal burned",
    { pairedActivityId: "i7", manualDone: true },
  ],
])("a session that %s has the title %s, and in both forms %s", async (...row) => {
  const [, title, field, metrics] = row;
  const session: EventRecord = {
    ...blankEvent,
    ...{ id: "s", kind: "session", name: "Run", date: "2026-03-05" },
    event_json: JSON.stringify(metrics),
  };
  const sheet = { visible: true, session, onSave: jest.fn(), onClose: jest.fn() };
  render(
    <>
      <SessionEstimateSheet {...sheet} />
      <AddSessionSheet {...sheet} />
    </>,
  );
  expect(await screen.findByText(title)).toBeTruthy();
  expect(await screen.findAllByText(field)).toHaveLength(2);
});
